using Tilewind.App.Contexts;
using Tilewind.App.Rewards;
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

    /// <summary>Parses a text such as "regular=100,bomb=1", keeping only the rewards that may be given.</summary>
    public static Dictionary<string, int> Parse(string reward) =>
        RewardsUtility.FilterRewards(RewardsUtility.RewardStringToDict(reward)) ?? [];

    /// <summary>Books the reward, saves it with the marks set before, and lets it fly. An empty text pays nothing.</summary>
    public void Grant(string reward, string analyticsFamily, string analyticsItem)
    {
        if (reward.Length == 0)
            return;

        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .AddTag(TransactionTag.Promotion)
            .SetAnalyticsData(CurrencyFlow.Promotions.Name, analyticsFamily, analyticsItem)
            .Earn(Parse(reward)));
        _playerManager.MarkDirty(force: true);
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.Promotion);
    }
}
