/*
 * Pays three kinds of prize: milestone chests, the prize for the team's place and the prize for
 * the player's contribution. The private pay methods look up what is due, mark it as collected,
 * book it in the wallet and return it. Settle and SettleMilestones then save without a modal,
 * while the Collect methods save and show the prize. When such a modal has closed, its callback
 * goes on to the next step, so a claim runs from chests or team prize to the contribution prize
 * and then to TryFinalizeEvent. What has been paid is remembered by the event, not here.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Rewards;
using Tilewind.Core.Extensions;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;
using Tilewind.Meta.TeamEvents.Reports;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.TeamEvents;

/// <summary>Pays and presents the prizes of team events. Each is saved together with the mark that it was paid.</summary>
internal sealed class TeamEventPrizes(IContext context)
{
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();
    private readonly IGameEventResourceManager _resourceManager = context.Resolve<IGameEventResourceManager>();

    /// <summary>Pays everything that is left of a past event, and releases it. No modal shows the prizes.</summary>
    public void Settle(TeamEvent teamEvent)
    {
        // The three payments read what is due from the event, so finalizing and releasing have to
        // wait until they are done.
        PayMilestones(teamEvent, TeamEvent.AllMilestones);
        PayTeamPrize(teamEvent);
        PayContributionPrize(teamEvent);
        // Normally the reward modal sets off the tagged transactions; without one it is done here.
        _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.GameEvent);
        teamEvent.TryFinalize();
        teamEvent.Release();
        // Saved once at the end, so that payments, marks and the release go into the same save.
        _playerManager.MarkDirty(force: true);
    }

    /// <summary>Pays the chests that are ready. No modal shows them.</summary>
    public void SettleMilestones(TeamEvent teamEvent)
    {
        // An empty sum means that nothing was paid, so there is nothing to trigger or save.
        if (PayMilestones(teamEvent, TeamEvent.AllMilestones).Sum.Count == 0)
            return;

        _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.GameEvent);
        _playerManager.MarkDirty(force: true);
    }

    /// <summary>
    /// Takes one index or TeamEvent.AllMilestones. If no chest pays anything, the claim moves
    /// straight on to the contribution prize.
    /// </summary>
    public void CollectMilestones(TeamEvent teamEvent, int milestoneIndex)
    {
        (int last, Dictionary<string, int> sum) = PayMilestones(teamEvent, milestoneIndex);
        if (sum.Count == 0)
        {
            CollectContributionPrize(teamEvent);
            return;
        }

        // Here last is a real index, since an empty sum has already returned. The lookup is one
        // higher: if chests 0 to 2 were paid, the icon is that of number 3. Without the asset the
        // icon is null.
        string? chest = _resourceManager
            .GetGenericAsset<TeamCoopEventVisualConfig>(teamEvent.EventResourceId, TeamCoopEventVisualConfig.AssetName)
            ?.GetViewOverride(last + 1);
        Present(new() { RewardDict = sum, RewardViewOverride = new RewardViewOverride { Icon = chest } }, () =>
        {
            // With chests 0 and 1 ready and only 0 claimed, 1 is still left, so the main modal
            // opens again for it. Only when none is left does the contribution prize follow.
            if (!teamEvent.HasMilestoneRewardsToCollect(TeamEvent.AllMilestones))
            {
                CollectContributionPrize(teamEvent);
                return;
            }

            TeamEventTaps.Await();
            teamEvent.OpenMainModal(ShowMode.Delayed, isFinalState: false);
        });
        // Runs as soon as the modal has been requested, before the callback above, which waits
        // until the modal is hidden.
        teamEvent.TryLeaveAndRelease();
    }

    public void CollectTeamPrize(TeamEvent teamEvent)
    {
        // A null result means that no team prize is due, and the claim continues with the
        // contribution prize without a modal.
        if (PayTeamPrize(teamEvent) is not { } reward)
        {
            CollectContributionPrize(teamEvent);
            return;
        }

        Present(new() { RewardDict = reward }, () => CollectContributionPrize(teamEvent));
        teamEvent.TryLeaveAndRelease();
    }

    /// <summary>
    /// Last step of each claim. If nothing is due the event is finalized at once; otherwise leaving
    /// and finalizing wait until the modal is hidden.
    /// </summary>
    public void CollectContributionPrize(TeamEvent teamEvent)
    {
        if (PayContributionPrize(teamEvent) is not { } reward)
        {
            teamEvent.TryFinalizeEvent();
            return;
        }

        Present(new() { RewardDict = reward, TitleText = teamEvent.GetContributionRewardText() }, () =>
        {
            teamEvent.TryLeaveAndRelease();
            teamEvent.TryFinalizeEvent();
        });
    }

    /// <summary>Pays one or all of the chests that are ready, and returns the last of them and the sum.</summary>
    private (int Last, Dictionary<string, int> Sum) PayMilestones(TeamEvent teamEvent, int milestoneIndex)
    {
        // Copied into a list before the marks are set, because collected chests would no longer be
        // reported as ready. An index that is not ready yields an empty list.
        List<int> indices =
        [
            .. teamEvent.GetReadyToCollectMilestones()
                .Where(index => milestoneIndex == TeamEvent.AllMilestones || index == milestoneIndex),
        ];
        teamEvent.MarkMilestonesCollected(milestoneIndex);
        Dictionary<string, int> sum = [];
        foreach (int index in indices)
        {
            Dictionary<string, int> reward = teamEvent.GetMilestoneRewards(index);
            if (!RewardsUtility.IsRewardValid(reward))
                continue;

            Pay(reward, teamEvent.GetMilestoneRewardCurrencyFlowAnalyticsData(index));
            // Chests that pay the same uid are merged, so that one modal can show them all.
            foreach ((string uid, int amount) in reward)
                sum.AddSafe(uid, amount);
        }

        // An empty list yields NoIndex with an empty sum, which callers must test first.
        return (indices.LastOrDefault(TeamEvent.NoIndex), sum);
    }

    /// <summary>Pays the prize for the team's place and returns it, or null if none is due.</summary>
    private Dictionary<string, int>? PayTeamPrize(TeamEvent teamEvent)
    {
        if (teamEvent.GetTeamVsTeamReward() is not { } reward || !RewardsUtility.IsRewardValid(reward))
            return null;

        // The reward has been read before this mark, since a battle returns null once it is set.
        // That is also why a second claim pays nothing.
        teamEvent.MarkTeamVsTeamRewardCollected();
        Pay(reward, teamEvent.GetTeamVsTeamRewardCurrencyFlowAnalyticsData(teamEvent.GetOwnTeamRankIndex()));
        return reward;
    }

    /// <summary>Pays the prize for the player's place in the team and returns it, or null if none is due.</summary>
    private Dictionary<string, int>? PayContributionPrize(TeamEvent teamEvent)
    {
        if (teamEvent.GetContributionReward() is not { } reward || !RewardsUtility.IsRewardValid(reward))
            return null;

        // Same order as for the team prize: read, mark, pay.
        teamEvent.MarkContributionRewardCollected();
        Pay(reward, teamEvent.GetContributionRewardCurrencyFlowAnalyticsData(teamEvent.GetOwnRankIndex()));
        return reward;
    }

    /// <summary>
    /// The tag is what later lets the modal or Settle find these transactions in the wallet.
    /// Missing labels become empty text.
    /// </summary>
    private void Pay(Dictionary<string, int> reward, GameEventCurrencyFlowData labels) =>
        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .AddTag(TransactionTag.GameEvent)
            .SetAnalyticsData(labels.Category ?? "", labels.Family ?? "", labels.Item ?? "")
            .Earn(reward));

    /// <summary>Saves the prizes that were paid just now, all at once, and shows them.</summary>
    private void Present(CurrenciesRewardViewModel reward, Action onHidden)
    {
        // Saved before the modal opens, so the prize is kept even if the game is closed while the
        // modal is showing.
        _playerManager.MarkDirty(force: true);
        var modal = _modalsBuilder.CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal)!;
        modal.SetupInitialParams(
            reward, skipped => _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.GameEvent, skipped));
        modal.SetOnPostHide(onHidden);
        modal.ShowModal(ShowMode.Delayed);
    }
}
