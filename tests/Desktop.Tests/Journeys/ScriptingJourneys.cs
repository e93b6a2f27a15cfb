/*
 * Checks that scripted actions do their work once and then end, whether they are started directly,
 * by a story in a level or by name as from a link. Run hands an action to SimpleActionController
 * and returns its task; the tests don't await such tasks but look at their state while the journey
 * moves time on. SetRows swaps configuration inside the running game, and EndStoryWith uses it to
 * stage a story whose dialog ends in a given action. Rows must therefore be set before the dialog
 * or lock that reads them is asked for.
 */
using Engine.Scene;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Config.Resolvers;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Tables;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Tests.Config;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class ScriptingJourneys
{
    private const string DialogButton = "DialogModal/DialogButton";
    private const string RewardButton = "CurrenciesRewardModal/ContinueButton";

    /// <summary>
    /// Eleven wins make level12 the next level, the one to which EndStoryWith ties its story. The
    /// 40 coins are the base of the sums below, such as 40 + 250 = 290.
    /// </summary>
    private static readonly JourneyStart s_start = new() { LevelsWon = 11, Coins = 40 };

    [Fact]
    public void A_booster_locked_by_a_condition_is_free_after_two_wins()
    {
        using var journey = new Journey(s_start);
        // The condition counts wins of this session only, so the 11 from the save don't help:
        // after one win the bomb is still locked, after two it is free.
        SetRows<LockItemConfig, LockItemConfigT>(journey, new LockItemConfigT
        {
            Uid = "booster_predicate_bomb",
            ItemType = "Booster",
            ConditionType = "Predicate",
            Args = ["levels:GetNumberOfPassedLevelsInSession() >= 2"],
        });
        while (Bombs(journey) > 0)
            journey.Player.Inventory.SpendBooster("bomb");

        journey.WinLevels();
        OpenStartModal(journey);
        // Single also proves that no other booster is locked.
        journey.Tap(Assert.Single(LockedBoosters())._actionButton);
        journey.KeepPicture("booster-locked-by-condition");
        Assert.Equal(
            "Keep playing to open this.",
            journey.Resolve<ILockManager>().LockedReasonText("bomb", LockItemType.Booster, LockReasonTextType.Long));

        journey.WinLevels();
        OpenStartModal(journey);
        Assert.Empty(LockedBoosters());
    }

    [Fact]
    public void A_story_ends_in_a_reward_that_is_shown_and_saved_once()
    {
        using var journey = new Journey(s_start);
        int bombs = Bombs(journey);
        journey.OpenLevel();

        Task levelGoesOn = EndStoryWith(journey, "give_reward_via_popup", new() { ["regular"] = "250", ["bomb"] = "1" });
        journey.WaitUntil(() => journey.CanTap(RewardButton), "the reward can be taken");
        journey.KeepPicture("story-reward");
        journey.WaitUntil(() => journey.Sees("250") && journey.Sees("x1"), "both rewards show");
        // The level has to wait until the player has taken the reward.
        Assert.False(levelGoesOn.IsCompleted);
        journey.Tap(RewardButton);
        journey.WaitUntil(() => levelGoesOn.IsCompleted, "the level goes on");
        journey.WaitForBoard();

        // A kill gives the game no chance to save on the way out, so the reward must have been
        // saved by now, and must not be granted again at the next start.
        journey.Kill();
        journey.Start();
        Assert.Equal((290, bombs + 1), (journey.Coins, Bombs(journey)));
    }

    [Fact]
    public void A_story_with_bad_parameters_grants_nothing_and_play_goes_on()
    {
        using var journey = new Journey(s_start);
        journey.AllowError("Reward amount 'many'");
        journey.OpenLevel();

        // One good amount stands beside a bad one. The whole reward is dropped, so the 250 coins
        // are not paid either and the balance stays at 40.
        Task afterReward = EndStoryWith(journey, "give_reward_via_popup", new() { ["regular"] = "250", ["bomb"] = "many" });
        journey.WaitUntil(() => afterReward.IsCompleted, "the first story ends");
        Task afterStore = EndStoryWith(journey, "open_store", new() { ["category"] = "hats" });
        journey.WaitForModal(ModalsType.Store);

        Assert.True(afterReward.IsCompleted && afterStore.IsCompleted);
        Assert.Equal(40, journey.Coins);
        journey.Modals.HideAllModals();
        journey.Run(1);
        // Winning shows that the level is still playable after both stories.
        journey.Win();
    }

    [Fact]
    public void Dialogs_that_are_asked_for_together_play_in_turn_and_each_ends_its_own_action()
    {
        using var journey = new Journey(s_start);
        journey.ClosePopups();
        SetRows<NarrativeDialogConfig, NarrativeDialogConfigT>(
            journey, DialogOf("first", "EARN_STARS"), DialogOf("second", "EARN_STARS_MESSAGE"));

        // Both are asked for before any time runs, so the second has to queue behind the first.
        Task first = Run(journey, "ShowDialog", new() { ["dialogUid"] = "first" });
        Task second = Run(journey, "ShowDialog", new() { ["dialogUid"] = "second" });
        journey.WaitFor("EARN_STARS");
        journey.KeepPicture("scripted-dialog");
        Assert.False(first.IsCompleted);
        journey.Tap(DialogButton);

        journey.WaitFor("EARN_STARS_MESSAGE");
        journey.Run(1);
        // The first task has ended while the second dialog is still on screen, so each task
        // follows its own dialog and not the queue as a whole.
        Assert.Equal((true, false), (first.IsCompleted, second.IsCompleted));
        journey.Tap(DialogButton);
        journey.WaitUntil(() => second.IsCompleted, "the second action ends");
    }

    [Fact]
    public void A_reward_whose_modal_is_swept_away_still_ends_and_reaches_the_counter()
    {
        using var journey = new Journey(s_start);
        journey.ClosePopups();

        Task action = Run(journey, "give_reward_via_popup", new() { ["regular"] = "250" });
        // The modal is hidden before anyone can tap it. The action must still end, and the 250
        // must be added to the 40 in the balance that the wallet shows.
        journey.Modals.HideAllModals();
        journey.ClosePopups();

        Assert.True(action.IsCompletedSuccessfully);
        Assert.Equal(290, journey.Resolve<IUIWalletManager>().GetDeltaFreeBalance("regular"));
    }

    [Fact]
    public void Every_action_ends_with_and_without_parameters_and_leaves_the_map_usable()
    {
        using var journey = new Journey(s_start);
        journey.AllowError("wasn't specified in simple action");
        journey.AllowError("Couldn't find treasure id of");
        journey.AllowError("Attempt to show not initialized trivia");
        journey.AllowError("unheard_of");
        // One set serves all actions, each reading the keys it knows. The unknown ids lead them
        // into their failed lookups, which must end the action as well.
        Dictionary<string, string> parameters = new()
        {
            ["screen"] = "unheard_of", ["force"] = "", ["dialogUid"] = "unheard_of", ["immediate"] = "true",
            ["uid"] = "unheard_of", ["basketUid"] = "unheard_of", ["category"] = "boosts", ["announcement"] = "yes",
            ["promotion_uid"] = "unheard_of", ["visiting_marker"] = "blog", ["regular"] = "5",
            ["store_item_uid"] = "unheard_of", ["tab"] = "TeamsWorld",
        };
        journey.ClosePopups();

        foreach (string name in SimpleActionController.ActionNames)
        {
            foreach (Dictionary<string, string>? given in new[] { null, parameters })
            {
                // The name is passed in capitals, so this also checks that letter case doesn't
                // matter.
                Task action = Run(journey, name.ToUpperInvariant(), given);
                journey.ClosePopups();
                Assert.True(action.IsCompletedSuccessfully, name);
            }
        }

        // The loop runs each action twice and the sum covers all of them: 10 coins above the
        // start. An added action that pays coins changes this number.
        Assert.Equal(50, journey.Coins);
        Assert.True(journey.Player.IsVisited("blog"));
        OpenStartModal(journey);
    }

    [Fact]
    public void A_change_of_screen_ends_whether_it_succeeds_or_is_refused()
    {
        using var journey = new Journey(s_start);
        journey.OpenLevel();

        Task change = Run(journey, "ShowScreen", new() { ["screen"] = "EpisodeScreen" });
        // The second change is asked for while the first is under way and is the one refused; its
        // task must end all the same, or a script waiting for it would hang.
        Task refused = Run(journey, "ShowScreen", new() { ["screen"] = "match3", ["force"] = "" });
        journey.WaitUntil(() => change.IsCompleted && refused.IsCompleted, "both actions end");

        Assert.True(journey.IsOn(ScreenType.EpisodeScreen));
    }

    [Fact]
    public void A_link_opens_only_modals_that_need_no_set_up()
    {
        using var journey = new Journey(s_start);
        journey.AllowError("[Modals]");
        IContext context = new SceneObject("Services").Add<RootServices>().Found!;
        // Enum parsing in .NET also accepts numbers and comma-separated names, so "8" and "Store,
        // None" would get through a plain parse. Only the first name may pass, and its small
        // letters must not matter.
        string[] names = ["store", "DebugModal", "LevelSuccess", "8", "Store, None"];

        Assert.Equal(["store"], names.Where(name =>
            ((IDeepLinkAction)SimpleActionController.GetAction(name, useFallback: true)!).CanBeExecuted(context, null)));
    }

    [Fact]
    public void Actions_and_links_open_the_modals_of_their_features()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = JourneyRaces.LevelsForRaces, HasDailyTrivia = true });
        journey.WaitForSignIn();
        journey.ClosePopups();
        // The state is set by hand, after the sign-in, for the challenge case below.
        journey.Resolve<IAccountManager>().SetChallengesState(true);
        IContext context = new SceneObject("Services").Add<RootServices>().Found!;
        // Which race is on is known only at run time; First fails if none shows its icon.
        string race = journey.Races.GetAllEvents().First(static race => race.ShouldShowIcon).Uid;
        (string Name, Dictionary<string, string>? Parameters, ModalsType Modal)[] cases =
        [
            ("OpenSettingsModal", null, ModalsType.SettingsModal),
            ("OpenGameEventModal", new() { ["uid"] = JourneyCompetitions.StarCup }, ModalsType.CompetitionEventGeneric),
            ("OpenGameEventModal", new() { ["uid"] = race }, ModalsType.GenericInfoModal),
            ("open_basket", new() { ["basketUid"] = "basket_bronze" }, ModalsType.Basket),
            ("open_treasure", null, ModalsType.EndlessTreasure),
            ("ChallengeModal", null, ModalsType.ChallengeModal),
            ("passport", null, ModalsType.Passport),
            ("weekly_leaderboard", null, ModalsType.LeaderboardModal),
            ("login_third_party", null, ModalsType.SaveProgress),
            ("open_deduri_perks_info_modal", null, ModalsType.GenericInfoModal),
            ("TeamCoopEventMainModal", null, ModalsType.GenericInfoModal),
            ("DailyTrivia", null, ModalsType.DailyTrivia),
            ("Social", null, ModalsType.Social),
            ("CollectionMainModal", null, ModalsType.CollectionMainModal),
            ("DailyTasksModal", null, ModalsType.DailyTasksModal),
            ("continue_level_flow", null, ModalsType.LevelStart),
        ];

        foreach ((string name, Dictionary<string, string>? parameters, ModalsType modal) in cases)
        {
            Task action = SimpleActionController.GetAction(name, useFallback: true)!.ExecuteAsync(context, parameters);
            // The action has to succeed and its modal has to be up. Everything is closed before
            // the next case, because several cases expect GenericInfoModal and one left open would
            // satisfy the next.
            journey.WaitUntil(() => action.IsCompletedSuccessfully && journey.Modals.IsShowingModal(modal), $"{name} shows");
            journey.Run(1);
            journey.Modals.HideAllModals();
            journey.ClosePopups();
        }
    }

    private static int Bombs(Journey journey) => journey.Player.Inventory.GetBoosterAmount("bomb");

    /// <summary>
    /// Evaluated anew at each use, so it must be read while the start modal is open.
    /// </summary>
    private static IEnumerable<BoosterView> LockedBoosters() =>
        Sight.FindAll<BoosterView>().Where(static booster => booster._lockMarker.ActiveSelf);

    private static Task Run(Journey journey, string action, Dictionary<string, string>? parameters) =>
        journey.Resolve<SimpleActionController>().ExecuteActionAsync(action, parameters);

    private static void OpenStartModal(Journey journey)
    {
        journey.ClosePopups();
        journey.Tap("LevelButton");
        journey.WaitForModal(ModalsType.LevelStart);
        journey.Run(1);
    }

    /// <summary>
    /// Gives the level a story that ends in the action, and taps through its dialog. Completes when the level is told to go on.
    /// </summary>
    private static Task EndStoryWith(Journey journey, string action, Dictionary<string, string> parameters)
    {
        // The name of the action also serves as the uid of the dialog, which ties the dialog, the
        // story and the action together.
        SetRows<NarrativeDialogConfig, NarrativeDialogConfigT>(journey, DialogOf(action, "EARN_STARS"));
        SetRows<LevelNarrativeConfig, LevelNarrativeConfigT>(journey, new LevelNarrativeConfigT
        {
            Uid = "gift",
            LevelUid = "level12",
            Case = nameof(NarrativeDialogsPlaces.LevelStartMatch3),
            Dialog = action,
            TakeMeUid = action,
            TakeMeParamsFb = [.. parameters.Select(static pair => new DictStringStringT { Key = pair.Key, Value = pair.Value })],
        });
        // SetResult throws when called a second time, so a level that is told twice to go on
        // doesn't pass unnoticed.
        var ended = new TaskCompletionSource();
        var narrative = journey.Resolve<LevelNarrativeController>();
        // Setup must report that it found a story for this level and place; otherwise there would
        // be no dialog to wait for.
        Assert.True(narrative.Setup("level12", NarrativeDialogsPlaces.LevelStartMatch3, ended.SetResult));
        narrative.Show(ShowMode.Immediate);
        journey.WaitFor("EARN_STARS");
        journey.Run(1);
        journey.Tap(DialogButton);
        journey.WaitUntil(() => !journey.Modals.IsShowingModal(ModalsType.DialogModal), "the dialog has ended");
        // The dialog is over here, but the action may still be running, for instance behind a
        // reward that waits for a tap.
        return ended.Task;
    }

    /// <summary>
    /// The dialog has a single phrase, so one tap on its button ends it. The tests find it on
    /// screen by the text id.
    /// </summary>
    private static NarrativeDialogConfigT DialogOf(string uid, string textId) =>
        new() { Uid = uid, Dialog = [new PhraseT { Text = textId, CharacterPrefab = "DialogPenguin" }] };

    /// <summary>
    /// TRow is the type by which the game looks up the table, TRowT the writable form of its rows.
    /// The table is built from the rows given and added under its own name.
    /// </summary>
    internal static void SetRows<TRow, TRowT>(Journey journey, params TRowT[] rows)
        where TRow : struct, IConfigTable, IFlatbufferConfig<TRowT>
        where TRowT : class
    {
        var config = (Config.Config)journey.Resolve<IConfig>();
        IConfigResolver table = ConfigTables.Table<TRow, TRowT>(rows);
        config.AddConfig(table.GetName(), table, isUpdate: false);
        // Raised after the table is in place, so that listeners which read it again get the new
        // rows. Only the changed type is named.
        Config.Config.RaiseConfigUpdated(config, new HashSet<Type> { typeof(TRow) });
    }
}
