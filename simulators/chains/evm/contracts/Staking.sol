// SPDX-License-Identifier: MIT
pragma solidity ^0.8.24;

/// Holds what is ready to be paid out.
contract StakingTreasury {
    address private immutable accounting;

    constructor(address accounting_) {
        accounting = accounting_;
    }

    receive() external payable {}

    function pay(address payable staker, uint256 value) external {
        require(msg.sender == accounting, "Only accounting");
        (bool isPaid, ) = staker.call{value: value}("");
        require(isPaid, "Not paid");
    }
}

/// Takes ether for staking. A stake waits for a day, then for its validator, then earns. Taken back, it is
/// paid at once as far as others wait to come in, and for the rest when a validator has left.
contract StakingPool {
    uint256 private constant WAITING = 1 days;
    uint256 private constant JOINING = 3 days;
    uint256 private constant LEAVING = 3 days;
    uint256 private constant YEAR = 365 days;
    /// Of a thousand.
    uint256 private constant RATE = 31;

    struct Stake {
        address staker;
        uint256 value;
        /// When it came.
        uint256 since;
    }
    struct Request {
        uint256 value;
        uint256 filled;
        uint256 payableFrom;
    }
    struct Balances {
        uint256 pending;
        uint256 pendingDeposited;
        uint256 deposited;
        uint256 rewards;
    }

    address private immutable accounting;
    address payable private immutable treasury;
    Stake[] private stakes;
    mapping(address => uint256) private earning;
    mapping(address => uint256) private earned;
    mapping(address => uint256) private readAt;
    mapping(address => Request) private requests;
    address[] private leaving;

    constructor(address accounting_, address payable treasury_) {
        accounting = accounting_;
        treasury = treasury_;
    }

    function interest(uint256 value, uint256 since) private view returns (uint256) {
        return (value * RATE * (block.timestamp - since)) / 1000 / YEAR;
    }

    function balancesOf(address staker) public view returns (Balances memory found) {
        uint256 grown = interest(earning[staker], readAt[staker]);
        found.rewards = earned[staker] + grown;
        found.deposited = earning[staker] + grown;
        for (uint256 i = 0; i < stakes.length; i++) {
            Stake storage one = stakes[i];
            if (one.staker != staker || one.value == 0) continue;
            uint256 age = block.timestamp - one.since;
            if (age < WAITING) found.pending += one.value;
            else if (age < JOINING) found.pendingDeposited += one.value;
            else {
                grown = interest(one.value, one.since + JOINING);
                found.rewards += grown;
                found.deposited += one.value + grown;
            }
        }
    }

    /// Brings what has begun to earn into one sum.
    function settle(address staker) private {
        Balances memory found = balancesOf(staker);
        earning[staker] = found.deposited;
        earned[staker] = found.rewards;
        readAt[staker] = block.timestamp;
        for (uint256 i = 0; i < stakes.length; i++)
            if (stakes[i].staker == staker && block.timestamp - stakes[i].since >= JOINING) stakes[i].value = 0;
    }

    /// Another one's stake is there already: it earns from now on.
    function join(address staker, uint256 value) private {
        settle(staker);
        earning[staker] += value;
    }

    function stake(uint64) external payable {
        stakeFor(msg.sender);
    }

    /// Lets simulated people have staked before they come.
    function stakeFor(address staker) public payable {
        require(msg.value >= 0.01 ether, "InvalidValue");
        uint256 left = msg.value;
        for (uint256 i = 0; i < leaving.length && left > 0; i++) {
            Request storage one = requests[leaving[i]];
            uint256 open = one.value - one.filled;
            if (block.timestamp >= one.payableFrom || leaving[i] == staker) continue;
            uint256 part = open < left ? open : left;
            one.filled += part;
            left -= part;
        }
        uint256 passedOn = msg.value - left;
        if (passedOn > 0) {
            join(staker, passedOn);
            (bool isPaid, ) = treasury.call{value: passedOn}("");
            require(isPaid, "Not paid");
        }
        if (left > 0) stakes.push(Stake(staker, left, block.timestamp));
    }

    /// Answers what is paid at once.
    function unstake(uint256 value, uint16 allowedInterchangeNum, uint64) external returns (uint256 instant) {
        settle(msg.sender);
        require(value > 0 && earning[msg.sender] >= value, "InvalidValue");
        earning[msg.sender] -= value;
        uint256 interchanges = 0;
        for (uint256 i = 0; i < stakes.length && instant < value && interchanges < allowedInterchangeNum; i++) {
            Stake storage one = stakes[i];
            if (one.value == 0 || one.staker == msg.sender || block.timestamp - one.since >= WAITING) continue;
            uint256 part = value - instant < one.value ? value - instant : one.value;
            one.value -= part;
            join(one.staker, part);
            instant += part;
            interchanges++;
        }
        if (instant < value) {
            Request storage request = requests[msg.sender];
            if (request.value == 0) leaving.push(msg.sender);
            request.value += value - instant;
            request.payableFrom = block.timestamp + LEAVING;
        }
        if (instant > 0) {
            (bool isPaid, ) = msg.sender.call{value: instant}("");
            require(isPaid, "Not paid");
        }
    }

    /// What was asked back, and how much of it is there.
    function withdrawRequest(address staker) public view returns (uint256, uint256) {
        Request storage one = requests[staker];
        return (one.value, block.timestamp >= one.payableFrom ? one.value : one.filled);
    }

    /// For the accounting alone, which pays it out.
    function take(address staker) external returns (uint256 value) {
        require(msg.sender == accounting, "Only accounting");
        uint256 filled;
        (value, filled) = withdrawRequest(staker);
        require(value > 0 && filled == value, "InvalidValue");
        delete requests[staker];
        for (uint256 i = 0; i < leaving.length; i++)
            if (leaving[i] == staker) {
                leaving[i] = leaving[leaving.length - 1];
                leaving.pop();
                break;
            }
    }
}

/// Tells what everybody has in the pool, and pays what was asked back.
contract StakingAccounting {
    StakingPool private immutable pool;
    StakingTreasury private immutable treasury;

    constructor(StakingPool pool_, StakingTreasury treasury_) {
        pool = pool_;
        treasury = treasury_;
    }

    function pendingBalanceOf(address staker) external view returns (uint256) {
        return pool.balancesOf(staker).pending;
    }

    function pendingDepositedBalanceOf(address staker) external view returns (uint256) {
        return pool.balancesOf(staker).pendingDeposited;
    }

    /// Without what it has earned since.
    function depositedBalanceOf(address staker) external view returns (uint256) {
        StakingPool.Balances memory found = pool.balancesOf(staker);
        return found.deposited > found.rewards ? found.deposited - found.rewards : 0;
    }

    function autocompoundBalanceOf(address staker) external view returns (uint256) {
        return pool.balancesOf(staker).deposited;
    }

    function restakedRewardOf(address staker) external view returns (uint256) {
        return pool.balancesOf(staker).rewards;
    }

    function withdrawRequest(address staker) external view returns (uint256, uint256) {
        return pool.withdrawRequest(staker);
    }

    function claimWithdrawRequest() external {
        treasury.pay(payable(msg.sender), pool.take(msg.sender));
    }
}
