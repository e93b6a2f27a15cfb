/*
 * Picks the modal or model for a race by its RaceEventType and shows it through the modals
 * builder. An accepted intro calls back into this class, which either joins the race and leads on
 * to its standings or goes straight to the level flow. Each of the three switches throws for a
 * kind it has no arm for, so a new kind needs an arm in all of them.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Races.Intros;
using Tilewind.Meta.Races.Standings;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races;

/// <summary>Opens the standings, the intro and the tutorial that belong to a race's kind.</summary>
internal sealed class RaceModals(IRaceEventManager races, IContext context)
{
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();

    /// <summary>
    /// Gains a race when its standings or intro is requested, before the modal is built, so a race
    /// stays listed even if building fails. Tutorials are not noted here.
    /// </summary>
    public HashSet<RaceEvent> LastShownEvents { get; } = [];

    public void ShowRaceEventModal(RaceEvent race, ShowMode showMode)
    {
        LastShownEvents.Add(race);
        RaceCompetitionModalController? modal = race.RaceEventType switch
        {
            RaceEventType.Simple => _modalsBuilder.CreateModalView<RaceEventModalController>(ModalsType.RaceEventCompetition),
            RaceEventType.Streak => _modalsBuilder.CreateModalView<FoodCarnivalModalController>(ModalsType.FoodEventCompetition),
            RaceEventType.Collect => _modalsBuilder.CreateModalView<DiscoRushModalController>(ModalsType.DiscoEventCompetition),
            _ => throw new ArgumentOutOfRangeException(nameof(race)),
        };
        modal?.Setup(race);
        modal?.ShowModal(showMode);
    }

    public void ShowInfoModal(RaceInfoOpeningReason reason, RaceEvent race, ShowMode showMode, int previousRank)
    {
        LastShownEvents.Add(race);
        _modalsBuilder.ShowInfo(
            race.RaceEventType switch
            {
                RaceEventType.Simple => new RaceEventIntroModel(reason, race, previousRank, OnAccepted),
                RaceEventType.Streak => new FoodEventIntroModel(reason, race, previousRank, OnAccepted),
                RaceEventType.Collect => new DiscoRushEventIntroModel(reason, race, previousRank, OnAccepted),
                _ => throw new ArgumentOutOfRangeException(nameof(race)),
            },
            showMode);

        // Captures the reason and show mode of the call, so standings that follow a join open in
        // the same mode as the intro did.
        void OnAccepted(RaceEvent accepted, BaseRaceEventIntroModel intro)
        {
            if (reason == RaceInfoOpeningReason.Start)
            {
                Join(accepted, intro, showMode);
                return;
            }

            intro.Close();
            races.EnterLevelFlow();
        }
    }

    /// <summary>
    /// The mode is fixed to Delayed, unlike the other two, where the caller chooses it.
    /// </summary>
    public void ShowTutorial(RaceEvent race, Action? onHide) => _modalsBuilder.ShowTutorial(
        race.RaceEventType switch
        {
            RaceEventType.Simple => new RaceEventTutorialModel(),
            RaceEventType.Streak => new FoodEventTutorialModel(),
            RaceEventType.Collect => new DiscoRushTutorialModel(),
            _ => throw new ArgumentOutOfRangeException(nameof(race)),
        },
        ShowMode.Delayed,
        onHide);

    /// <summary>
    /// A rush race is joined behind its intro, because a reward comes first. The others wait in their standings.
    /// </summary>
    private void Join(RaceEvent race, BaseRaceEventIntroModel intro, ShowMode showMode)
    {
        if (race.RaceEventType == RaceEventType.Collect)
        {
            race.TryJoinRace((isJoined, _) =>
            {
                if (isJoined)
                    intro.Close();
                else
                    intro.HandleFailedJoin();

                // Runs after a failed join too, with isJoined false. The standings are passed as a
                // callback, so CollectEventInitialSetup decides whether and when they open.
                races.CollectEventInitialSetup(isJoined, race, () => ShowRaceEventModal(race, showMode));
            });
            return;
        }

        intro.Close();
        // No callback is passed, so the standings open without regard to the outcome of the join.
        race.TryJoinRace();
        ShowRaceEventModal(race, showMode);
    }
}
