/*
 * Describes each modal of the two debug lists as a ModalData: a name, an optional test and an
 * action that shows it. The Tutorial and Info overloads without an event give entries that can be
 * shown at any time. Those with a finder go through Needing, which uses the same finder for the
 * test and for the action. Models are built inside the action, so listing the modals creates none
 * of them.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Collection.Intro;
using Tilewind.Meta.Collection.Sets;
using Tilewind.Meta.DailyTasks;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens.Pages;
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Intros;
using Tilewind.Meta.Royale;
using Tilewind.Meta.Royale.Pages;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Trivia.Intro;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.DevTools.Debugging.Hud;

/// <summary>The generic tutorial and info modals that the HUD panel can show on demand.</summary>
internal sealed class DebugModals(IContext context)
{
    /// <summary>
    /// The race intros take a rank, and a modal opened from the list has none to give.
    /// </summary>
    private const int NoPreviousRank = -1;

    private readonly IModalsBuilder _modals = context.Resolve<IModalsBuilder>();

    /// <summary>
    /// The order here is the order of the buttons. Entries that take Competition, Royale or
    /// WonCompetition depend on an event found by that method; the others need none.
    /// </summary>
    public IEnumerable<ModalData> TutorialModals() =>
    [
        Tutorial("GameEventVictory", WonCompetition, static won => new GameEventVictoryModel(won)),
        Tutorial("RoyaleEventWin", Royale, static royale => new RoyaleEventWinModel(royale)),
        Tutorial("RoyaleEventStart", Royale, static royale => new RoyaleEventStartModel(royale)),
        Tutorial("RoyaleEventTutorial", Royale, static royale => new RoyaleEventTutorialModel(royale)),
        Tutorial("Collection", static () => new CollectionTutorialModel()),
        Tutorial("CollectionComplete", static () => new CollectionCompleteModel([], [])),
        Tutorial("CompetitionEventLeagueRewards", Competition, static found => new CompetitionEventLeagueRewardsModel(found)),
        Tutorial("CompetitionEventRules", static () => new CompetitionEventRulesModel()),
        Tutorial(
            "CompetitionEvent", Competition, static found => new CompetitionEventTutorialModel(found, skipCompetitors: false)),
        Tutorial("RaceEvent", static () => new RaceEventTutorialModel()),
        Tutorial("FoodEvent", static () => new FoodEventTutorialModel()),
        Tutorial("DiscoRush", static () => new DiscoRushTutorialModel()),
        Tutorial(
            "ChallengeTriviaTutorial",
            () => new ChallengeTriviaTutorialModel(context.Resolve<ChallengeTriviaManager>().TotalWinsCount)),
        Tutorial("SdbTutorial", () => new SdbTutorialModel(context.Resolve<SdbManager>().TotalWinsCount)),
    ];

    public IEnumerable<ModalData> InfoModals() =>
    [
        Info("RoyaleEventIntro", Royale, static royale => new RoyaleEventIntroModel(royale)),
        Info("RaceEvent", () => context.Resolve<IRaceEventManager>().GetHighestPriorityEvent(static _ => true), RaceIntro),
        TeamEventIntro("TeamCoopEventIntro", "roadtrip"),
        TeamEventIntro("TeamVsTeamEventIntro", "tugofwar"),
        Info("ButlerGift", static () => new ButlerGiftIntroModel()),
        Info("EndOfContent", static () => new EndOfContentModel()),
        Info(
            "Collection",
            () => new CollectionIntroModel(context.Resolve<ICollectionManager>(), context.Resolve<ICollectionResourceManager>())),
        Info("DailyTasks", static () => new DailyTasksIntroModel()),
        Info("SdbIntroModel", static () => new SdbIntroModel(closeCallback: null)),
        Info("ChallengeTriviaIntro", static () => new ChallengeTriviaIntroModel(closeCallback: null)),
    ];

    /// <summary>
    /// Picks the intro that belongs to the race's type, so a Streak race opens FoodEventIntroModel.
    /// </summary>
    private static GenericInfoModel RaceIntro(RaceEvent race)
    {
        const RaceInfoOpeningReason reason = RaceInfoOpeningReason.Start;
        // The list's test only asks whether a race exists, so a type without a case here throws
        // when the button is pressed, not when the list is filled. A new race type needs its own
        // case.
        return race.RaceEventType switch
        {
            RaceEventType.Simple => new RaceEventIntroModel(reason, race, NoPreviousRank, OnClosed),
            RaceEventType.Streak => new FoodEventIntroModel(reason, race, NoPreviousRank, OnClosed),
            RaceEventType.Collect => new DiscoRushEventIntroModel(reason, race, NoPreviousRank, OnClosed),
            _ => throw new ArgumentOutOfRangeException(nameof(race)),
        };

        // Closing the intro is all that happens; no further step follows as part of an event flow.
        static void OnClosed(RaceEvent race, BaseRaceEventIntroModel intro) => intro.Close();
    }

    /// <summary>Makes the entry of a modal that needs an event, and shows nothing without one.</summary>
    private static ModalData Needing<TEvent>(string name, Func<TEvent?> find, Action<TEvent> show)
        where TEvent : class => new(name, () => find() is not null, () =>
    {
        // Looked up again on the press, since the event that was there when the list was filled
        // may have ended. In that case nothing is shown.
        if (find() is { } found)
            show(found);
    });

    /// <summary>
    /// The filter lets only competitions through, so the cast gives null only when no event was
    /// found.
    /// </summary>
    private CompetitionGameEvent? Competition() => context.Resolve<IGameEventManager>()
        .GetHighestPriorityEvent(static found => found is CompetitionGameEvent) as CompetitionGameEvent;

    private RoyaleEvent? Royale() => context.Resolve<IRoyaleEventManager>().GetHighestPriorityEvent();

    /// <summary>
    /// Stricter than Competition: while a competition runs but isn't won, "CompetitionEvent" can be
    /// shown and "GameEventVictory" can't.
    /// </summary>
    private GameEventBase? WonCompetition() => context.Resolve<IGameEventManager>()
        .GetHighestPriorityEvent(static found => found is CompetitionGameEvent { ShowVictoryModal: true } && found.IsWon());

    /// <summary>
    /// Looks for one fixed uid and not for the highest priority, so the entry is available only
    /// while the manager returns an event for that uid.
    /// </summary>
    private ModalData TeamEventIntro(string name, string eventUid) => Info(
        name,
        () => context.Resolve<ITeamEventManager>().GetEvent(eventUid),
        static found => new TeamEventIntroModel(found, infoMode: false));

    /// <summary>
    /// The null predicate marks the entry as always showable. The factory runs on each press, so
    /// each showing gets a fresh model and values such as TotalWinsCount are current.
    /// </summary>
    private ModalData Tutorial(string name, Func<GenericTutorialModel> model) =>
        new(name, null, () => _modals.ShowTutorial(model(), ShowMode.Delayed));

    /// <summary>
    /// The model factory runs only with an event that was found, so it needs no null check of its
    /// own.
    /// </summary>
    private ModalData Tutorial<TEvent>(string name, Func<TEvent?> find, Func<TEvent, GenericTutorialModel> model)
        where TEvent : class =>
        Needing(name, find, found => _modals.ShowTutorial(model(found), ShowMode.Delayed));

    /// <summary>
    /// Works like the Tutorial overload without an event, but takes an info model and shows it
    /// through ShowInfo.
    /// </summary>
    private ModalData Info(string name, Func<GenericInfoModel> model) =>
        new(name, null, () => _modals.ShowInfo(model(), ShowMode.Delayed));

    /// <summary>
    /// The event type is inferred from the finder, so the finder and the model factory must agree
    /// on it, as GetHighestPriorityEvent and RaceIntro do on RaceEvent.
    /// </summary>
    private ModalData Info<TEvent>(string name, Func<TEvent?> find, Func<TEvent, GenericInfoModel> model)
        where TEvent : class =>
        Needing(name, find, found => _modals.ShowInfo(model(found), ShowMode.Delayed));

    /// <param name="CanBeShownPredicate">Tells whether the modal has what it needs now; null if it always has.</param>
    public sealed record ModalData(string Name, Func<bool>? CanBeShownPredicate, Action ShowDelegate);
}
