// SPDX-License-Identifier: MIT
pragma solidity ^0.8.28;

/// What rollups of the OP kind charge for putting a transaction on the first layer, at its usual address
/// (https://specs.optimism.io/protocol/fjord/predeploys.html#gaspriceoracle).
contract GasPriceOracle {
    uint256 private constant SIGNATURE_BYTES = 68;
    uint256 private constant WEI_FOR_BYTE = 1.5 gwei;

    function getL1Fee(bytes calldata transaction) external pure returns (uint256) {
        return (transaction.length + SIGNATURE_BYTES) * WEI_FOR_BYTE;
    }

    function getOperatorFee(uint256) external pure returns (uint256) {
        return 0;
    }
}
