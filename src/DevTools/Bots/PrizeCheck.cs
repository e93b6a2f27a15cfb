using Tilewind.App.Rewards;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Bots;

/// <summary>Checks that the player gets what the reward modal has announced.</summary>
internal sealed class PrizeCheck(BotFindings findings)
{
    private readonly Dictionary<string, long> _paid = [];
    private readonly List<CurrenciesRewardViewModel> _announced = [];

    /// <summary>The pay for levels is announced elsewhere.</summary>
    public void NotePayment(Transaction transaction)
    {
        if (transaction.Category == CurrencyFlow.Level.Name)
            return;

        foreach ((string uid, long amount) in transaction.GetEarnedCurrencies().Concat(transaction.GetBoughtCurrencies()))
            _paid[uid] = _paid.GetValueOrDefault(uid) + amount;
    }

    public void NoteModal(IController modal)
    {
        if (modal is CurrenciesRewardModalController { ShownReward: { } reward })
            _announced.Add(reward);
    }

    /// <summary>Call it on a free map, when all rewards are paid.</summary>
    public void Check()
    {
        // A video may have doubled a reward since it was announced.
        foreach (IGrouping<string, int> amounts in _announced.SelectMany(static reward => reward.RewardDict)
            .Where(static item => !RewardsUtility.IsSpecialReward(item.Key))
            .GroupBy(static item => item.Key, static item => item.Value))
        {
            if (amounts.Sum() > _paid.GetValueOrDefault(amounts.Key))
                findings.Report($"{amounts.Sum()} {amounts.Key} were announced, and {_paid.GetValueOrDefault(amounts.Key)} paid");
        }

        _paid.Clear();
        _announced.Clear();
    }
}
