using Tilewind.App.Contexts;
using Tilewind.App.Rewards;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Races;

/// <summary>Pays and presents the prize of a race and the reward for joining one.</summary>
internal sealed class RacePrizes(IRaceEventManager races, IContext context)
{
    private const string JoinRewardTextId = "DISCORUSH_ENTERED_REWARD_INITIAL_GIVEN";

    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();
    private readonly IScreensManager _screensManager = context.Resolve<IScreensManager>();
    private readonly IGameEventResourceManager _resourceManager = context.Resolve<IGameEventResourceManager>();
    private readonly UnansweredClaims _unansweredJoins = new(context, "race_join_");

    private bool IsOnMap => _screensManager.IsOnMap && !_screensManager.IsTransitionInProgress;

    public void Claim(RaceEvent race)
    {
        if (race.IsPrizeClaimed || race.LeaveRaceInProgress || race.ClaimReward() is not { } prize
            || !RewardsUtility.IsRewardValid(prize))
            return;

        var reward = new CurrenciesRewardViewModel
        {
            RewardDict = prize,
            SubtitleText = "ENDLESS_TREASURE_REWARD_SUBTITLE",
            RewardViewOverride = new RewardViewOverride
            {
                Icon = RaceEventVisualConfig.Of(race.EventResourceId, _resourceManager)?.GetViewOverride(race.GetOwnPlace() - 1),
            },
        };
        race.MarkPrizeClaimed();
        Pay(race, prize);

        // The next race is offered when the prize has landed and the group is left, whichever is later.
        bool hasLeft = false;
        bool hasLanded = false;
        race.HandleClaimReward(isSuccess =>
        {
            hasLeft = isSuccess;
            OfferNextRace();
        });
        _modalsBuilder.ShowReward(reward, _uiWalletManager, TransactionTag.GameEvent, onLanded: () =>
        {
            hasLanded = true;
            OfferNextRace();
        });

        void OfferNextRace()
        {
            if (hasLeft && hasLanded && IsOnMap)
                races.TryToShowRace(race, ShowMode.Delayed, RaceInfoOpeningReason.Start);
        }
    }

    /// <summary>Notes a join before it is sent, so that its reward is paid even if the program ends before the answer.</summary>
    public Task NoteJoinAsync(RaceEvent race) => _unansweredJoins.AddAsync(race.Uid);

    /// <summary>Leaves a join that has failed to <see cref="PayUnansweredJoins"/>, because only its answer may have been lost.</summary>
    public void GiveUpJoin(RaceEvent race) => _unansweredJoins.GiveUp(race.Uid);

    /// <summary>Pays for the races that the player has joined without an answer. The counters show it without a modal.</summary>
    public void PayUnansweredJoins()
    {
        foreach (string uid in _unansweredJoins.List())
        {
            if (races.GetAllEvents().FirstOrDefault(race => race.Uid == uid) is not { Joined: true } race)
                continue;

            BookJoinReward(race);
            _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.GameEvent);
        }
    }

    public void PayJoinReward(RaceEvent race, Action? closeAction)
    {
        Dictionary<string, int> reward = BookJoinReward(race);
        if (!IsOnMap)
        {
            _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.GameEvent);
            return;
        }

        var modal = _modalsBuilder.CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal)!;
        modal.SetupInitialParams(reward, JoinRewardTextId, JoinRewardTextId, skipped =>
            _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.GameEvent, skipped, closeAction));
        modal.ShowModal();
    }

    private Dictionary<string, int> BookJoinReward(RaceEvent race)
    {
        Dictionary<string, int> reward = RewardsUtility.FilterRewards(RewardsUtility.RewardStringToDict(race.JoinRewards)) ?? [];
        _unansweredJoins.Remove(race.Uid);
        Pay(race, reward);
        return reward;
    }

    private void Pay(RaceEvent race, Dictionary<string, int> reward)
    {
        (string category, string family, string item) = race.GetCurrencyFlowAnalyticsData();
        _walletManager.TransactionController.MakeTransaction(
            new Transaction().AddTag(TransactionTag.GameEvent).SetAnalyticsData(category, family, item).Earn(reward));
    }
}
