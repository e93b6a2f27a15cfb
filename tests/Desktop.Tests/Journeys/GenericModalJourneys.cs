/*
 * Checks how modals queue, cover one another, close and answer, and what a win or a loss shows on
 * the way back to the map. Most tests begin with Start, which closes the popups of the first
 * visit, and use OfferLevel where they need the start modal of a level. They act by taps and keys
 * as a player would, then look at the active modal, the visible texts or the balances.
 * RecordingModel stands in for a real modal and notes its callbacks, so that their order can be
 * compared.
 */
using System.Numerics;
using Engine.Input;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Desktop.Tests.Journeys;

public class GenericModalJourneys
{
    [Fact]
    public void The_streak_intro_opens_by_itself_once_when_the_streak_is_unlocked()
    {
        // Start is not used here, because its ClosePopups would hide an intro that had opened too
        // early.
        using var journey = new Journey(new JourneyStart { LevelsWon = 10, HasSeenStreakIntro = false });
        journey.Run(5);
        Assert.Null(journey.Modals.CurrentActiveModal);

        journey.WinLevels();
        journey.WaitFor("SDB_BEAT_LEVELS");
        journey.KeepPicture("streak-intro-on-map");
        journey.Tap("GenericInfoModal/CloseButton");
        journey.Run(1);

        // Shows that the intro is remembered as seen in the saved state and not just in the
        // running game.
        journey.Restart();
        journey.Run(5);
        Assert.Null(journey.Modals.CurrentActiveModal);
    }

    [Fact]
    public void The_streak_intro_waits_behind_the_start_modal_after_its_tutorial()
    {
        using Journey journey = Start(levelsWon: 12);
        OfferLevel(journey);
        journey.Tap("StartLevelModal/Streak");
        journey.WaitFor("SDB_BEAT_LEVELS");
        journey.KeepPicture("streak-intro");
        journey.Tap("GenericInfoModal/InfoButton");
        journey.WaitFor("SDB_TUTORIAL_WIN");
        journey.KeepPicture("streak-tutorial");

        // The first Escape leaves the tutorial and brings back the start modal, not the intro.
        journey.Press(Key.Escape);
        journey.Run(1);
        Assert.IsType<StartLevelController>(journey.Modals.CurrentActiveModal);

        // The second Escape closes the start modal. Only then does the intro that waited behind it
        // come forward, so that its close button can be tapped.
        journey.Press(Key.Escape);
        journey.Tap("GenericInfoModal/CloseButton");
        // Offering the level once more proves that no leftover of the intro stands in the way to
        // the board.
        OfferLevel(journey);
        journey.Tap("StartLevelModal/Play");
        journey.WaitForBoard();
    }

    [Fact]
    public void The_back_key_never_reaches_below_a_modal_that_has_no_close_button()
    {
        using Journey journey = Start(levelsWon: 5);
        OfferLevel(journey);
        var model = new RecordingModel { CachedModalConfig = new GenericInfoModalConfig { ShowCloseButton = false } };
        // Immediate puts the modal on top of the start modal, so a key that it ignores could
        // wrongly reach the one below.
        journey.Resolve<IModalsBuilder>().ShowInfo(model, ShowMode.Immediate);
        journey.Run(1);

        journey.Press(Key.Escape);
        journey.Run(1);
        Assert.True(journey.Modals.IsShowingModal(ModalsType.LevelStart));
        // A single "show" means that Escape neither pressed the primary button nor hid the modal.
        Assert.Equal(["show"], model.Calls);

        // The tap lands at (10, 10), near a corner of the screen and on no named button. It still
        // counts as the primary button, and the modal hides after that.
        journey.TapAt(new Vector2(10));
        Assert.Equal(["show", "primary", "hide"], model.Calls);
    }

    [Fact]
    public void A_modal_without_its_asset_closes_and_the_next_one_shows()
    {
        using Journey journey = Start(levelsWon: 5);
        journey.AllowError(nameof(RecordingModel));
        var missing = new RecordingModel();
        // Both modals are queued as Delayed, so the second can show only if the first gives up its
        // turn.
        journey.Resolve<IModalsBuilder>().ShowInfo(missing, ShowMode.Delayed, () => missing.Calls.Add("callback"));
        journey.Resolve<IModalsBuilder>().ShowInfo(new EndOfContentModel(), ShowMode.Delayed);

        journey.WaitFor("ALL_LEVELS_WON_MESSAGE");
        journey.KeepPicture("end-of-content");

        // There is no "show", since the modal never appeared. It is hidden and its callback runs
        // all the same, in that order, so whoever waits for the callback goes on.
        Assert.Equal(["hide", "callback"], missing.Calls);
    }

    [Fact]
    public void A_confirmation_runs_only_the_chosen_answer_of_its_own_showing()
    {
        using Journey journey = Start(levelsWon: 5);
        List<string> answers = [];
        // One controller is used for all three showings and gets new answers each time, so answers
        // kept from an earlier showing would turn up in the list.
        var modal = journey.Resolve<IModalsBuilder>().CreateModalView<ConfirmationModalController>(ModalsType.ConfirmationModal)!;
        foreach (string button in new[] { "CloseButton", "RejectButton", "ConfirmButton" })
        {
            modal.Setup(
                "EARN_STARS", "EARN_STARS_MESSAGE", "GENERIC_OK", "GENERIC_BACK",
                () => answers.Add("yes to " + button), () => answers.Add("no to " + button));
            modal.ShowModal();
            journey.KeepPicture("confirmation");
            journey.Tap("ConfirmationModal/" + button);
        }

        // The close button gives neither answer. Each of the other two gives one, labelled with
        // its own showing.
        Assert.Equal(["no to RejectButton", "yes to ConfirmButton"], answers);
    }

    [Fact]
    public void Earning_stars_leads_to_the_next_level()
    {
        using Journey journey = Start(levelsWon: 5);
        journey.Tap("StarsButton");
        journey.WaitFor("EARN_STARS");
        journey.KeepPicture("earn-stars");

        journey.Tap("NotEnoughStarsModal/ContinueButton");

        journey.WaitForModal(ModalsType.LevelStart);
    }

    [Fact]
    public void The_success_screen_names_the_next_carrot_and_its_coins_fly_to_the_counter()
    {
        using Journey journey = Start(levelsWon: 5);
        long before = journey.Coins;
        journey.OpenLevel();
        journey.Win();
        journey.WaitFor("Coming in\nLevel 8:\nGrass");
        journey.Run(1);
        journey.KeepPicture("success-carrot");

        journey.LeaveLevel();
        Assert.True(journey.Coins > before);
        // The saved balance has already grown, but the counter must still show the old amount, or
        // the coins would have nothing left to count up.
        Assert.Equal($"{before}", journey.Read("CoinsButton"));
        journey.WaitUntil(static () => Sight.Find<UIWalletManager>()!.IsVisualizing, "the coins fly");
        journey.WaitUntil(() => journey.Read("CoinsButton") == $"{journey.Coins}", "the counter shows the saved balance");
        journey.KeepPicture("coins-landed");
    }

    [Fact]
    public void Wins_in_a_row_bring_the_gifts_and_the_super_pinwheel_and_a_loss_takes_both()
    {
        using Journey journey = Start(levelsWon: 31);
        var gifts = journey.Resolve<IButlerGiftManager>();
        var streak = journey.Resolve<SdbManager>();
        // These two wins and the one on the board below make the streak of three that the test
        // expects.
        journey.WinLevels(2);
        journey.ClosePopups();
        OfferLevel(journey);
        journey.KeepPicture("gifts-panel");
        journey.Tap("GiftInfoButton");
        journey.KeepPicture("gifts-intro");
        journey.Press(Key.Escape);
        journey.Tap("StartLevelModal/Play");

        journey.WaitUntil(static () => Sight.Find<ButlerGiftGlobeController>()?.IsActiveAndRunning == true, "the globe rises");
        journey.KeepPicture("gifts-globe");
        Assert.Equal(3, journey.WaitForBoard().Grid!.Cells.Count(static cell => cell.Tile?.IsBoost() == true));
        // The globe gets a limit of two seconds of its own, so one that lingers over the board
        // fails here.
        journey.WaitUntil(() => !journey.Sees("ButlerGifts/Body"), "the globe has gone", seconds: 2);
        journey.Win();
        journey.WaitFor<LevelSuccessBaseViewPresenter>();
        journey.Run(3);
        journey.Tap("GoButton/Button");
        journey.WaitForModal(ModalsType.SdbReward);
        journey.KeepPicture("streak-reward");
        journey.LeaveLevel();
        Assert.Equal((3, true), (gifts.CurrentStreak, streak.SuperDiscoBallActive));

        journey.OpenLevel();
        journey.Lose();
        journey.LeaveLevel();
        // One loss has to clear both counts, which are kept by two separate managers.
        Assert.Equal((0, 0), (gifts.CurrentStreak, streak.CurrentWinCount));
    }

    private static Journey Start(int levelsWon)
    {
        var journey = new Journey(new JourneyStart { LevelsWon = levelsWon });
        journey.ClosePopups();
        return journey;
    }

    /// <summary>
    /// Waits until the start modal is there, so callers can tap its buttons at once.
    /// </summary>
    private static void OfferLevel(Journey journey)
    {
        journey.Tap("LevelButton");
        journey.WaitForModal(ModalsType.LevelStart);
    }

    /// <summary>
    /// Notes show, primary and hide in the order in which they are called. Its class name serves as
    /// the name of its configuration. One test supplies a configuration directly, and the other
    /// leaves it out to get a modal whose asset is missing.
    /// </summary>
    private sealed class RecordingModel : GenericInfoModel
    {
        public List<string> Calls { get; } = [];

        public override string ConfigName => Name;

        public override string Name => nameof(RecordingModel);

        public override void OnShow() => Calls.Add("show");

        public override void PrimaryButtonHandler() => Calls.Add("primary");

        public override void OnHide() => Calls.Add("hide");
    }
}
