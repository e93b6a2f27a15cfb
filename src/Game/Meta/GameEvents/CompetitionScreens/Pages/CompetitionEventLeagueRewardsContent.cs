/*
 * Fills the league prize page for one competition. Setup first gives each league row its badge and
 * first prize, then shows a card for each top place of the Fire league that has a special reward.
 * Rows and cards are matched to leagues and places by list position, as
 * CompetitionEventLeagueRewardsConfig added them.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Rewards;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui;
using Tilewind.Ui.Currencies;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

/// <summary>Shows the badge and the first prize of each league, and the physical prizes of the highest one.</summary>
public sealed class CompetitionEventLeagueRewardsContent : ContextedUiBehaviour
{
    [Authored]
    internal List<LeagueTopRewardItem> _top3Places = [];

    /// <summary>The icon of each league.</summary>
    [Authored]
    internal List<UiImage> _leagueIcons = [];

    /// <summary>The top reward of each league.</summary>
    [Authored]
    internal List<UIRewardComponent> _leagueTopRewards = [];

    private IGameEventResourceManager _resourceManager = null!;

    public void Setup(CompetitionGameEvent gameEvent)
    {
        // Must come before the first use of _resourceManager, which InitWithContextInternal fills.
        LazyInit();
        League[] leagues = Enum.GetValues<League>();
        // A row needs both an icon and a reward holder, so the shorter list decides. With 3
        // leagues, 3 icons and 2 reward holders, an error is logged and the first 2 leagues are
        // still shown.
        int holderCount = Math.Min(_leagueIcons.Count, _leagueTopRewards.Count);
        if (holderCount < leagues.Length)
            EngineLog.Error($"There are {leagues.Length} leagues and only {holderCount} image holders");

        foreach (League league in leagues.Take(holderCount))
        {
            string badge = league.ToBadgeSpriteName();
            _resourceManager.ShowSprite(gameEvent.Uid, badge, $"league badge '{badge}'", _leagueIcons[(int)league]);
            Dictionary<string, int>? reward = gameEvent.GetOrderedRewardForPlace(league, 0, out List<string>? ordering);
            // Physical prizes of this league are left out of its row, because the top place cards
            // present them.
            if (league == League.Fire)
                reward = CompetitionInfoLayoutGenericInitializable.WithoutPhysicalRewards(reward);

            _leagueTopRewards[(int)league].SetupReward(reward, ordering);
        }

        foreach ((int index, LeagueTopRewardItem item) in _top3Places.Index())
        {
            // Places count from 0 here. The check for a reward runs first, so the lookup after it
            // is not reached for a place without one.
            bool isSpecial = gameEvent.HasRewardForPlace(League.Fire, index)
                && gameEvent.GetOrderedRewardForPlace(League.Fire, index, out _)!.Keys.Any(RewardsUtility.IsSpecialReward);
            item.SceneObject.SetActive(isSpecial);
            // A hidden card is not set up, so no picture is requested for it. Setup counts places
            // from 1, hence index + 1.
            if (isSpecial)
                item.Setup(gameEvent, _resourceManager, index + 1);
        }
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _leagueTopRewards.ForEach(reward => reward.Init(context));
    }
}
