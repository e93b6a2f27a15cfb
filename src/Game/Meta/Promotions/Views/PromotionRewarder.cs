using Tilewind.App.Contexts;
using Tilewind.App.Rewards;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>Pays the rewards of surveys, forms and announcements.</summary>
internal sealed class PromotionRewarder(IContext context)
{
    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly ICollectionManager _collectionManager = context.Resolve<ICollectionManager>();

    /// <summary>Parses a text such as "regular=100,bomb=1", keeping only the rewards that may be given.</summary>
    public static Dictionary<string, int> Parse(string reward) =>
        RewardsUtility.FilterRewards(RewardsUtility.RewardStringToDict(reward)) ?? [];

    /// <summary>
    /// Books the reward, saves it with the marks set before, reveals its cards and lets the rest fly. An empty text pays nothing.
    /// </summary>
    public void Grant(string reward, string analyticsFamily, string analyticsItem)
    {
        if (reward.Length == 0)
            return;

        Dictionary<string, int> amounts = Parse(reward);
        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .AddTag(TransactionTag.Promotion)
            .SetAnalyticsData(CurrencyFlow.Promotions.Name, analyticsFamily, analyticsItem)
            .Earn(amounts));
        _playerManager.MarkDirty(force: true);
        HashSet<string> revealed = [];
        if (_collectionManager.HasCardPackReward(amounts, out string packUid))
        {
            revealed.Add(packUid);
            _collectionManager.ShowCardsRewardScreenAsync(onStart: null, onComplete: null, amounts[packUid]).Forget();
        }

        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.Promotion, revealed);
    }
}
