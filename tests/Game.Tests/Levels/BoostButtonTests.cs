/*
 * Tests the button of a single booster in a running level: which note it shows, how it reacts to
 * taps, and how buying, cancelling and winning affect it. Make builds a button from the real
 * template, with a handler for the shovel and a context of real and substitute services. The
 * events of the button go into _heard, which the tests compare as a list. The level comes from
 * _play, which is disposed after each test.
 */
using Engine.Scene;
using Engine.Templating;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Tables;
using Tilewind.Levels;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Help;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Play;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Modals;

namespace Tilewind.Tests.Levels;

public sealed class BoostButtonTests : IDisposable
{
    private readonly PlayStage _play = new();
    private readonly List<string> _heard = [];

    /// <summary>
    /// The lock wins over the free use of a tutorial level, and free use wins over the count. With
    /// neither, a count of 0 shows the button for getting more.
    /// </summary>
    [Theory]
    [InlineData(3, false, false, "Badge")]
    [InlineData(0, false, false, "More")]
    [InlineData(3, false, true, "Free")]
    [InlineData(3, true, true, "Locked")]
    public void The_button_shows_what_can_be_done(int count, bool isLocked, bool isTutorialLevel, string shown)
    {
        BoostButton button = Make(count, isLocked, isTutorialLevel);
        SceneObject[] notes =
        [
            button._counterTextTransform.SceneObject,
            button._freeTextTransform.SceneObject,
            button._addButtons[0].SceneObject,
            button._lockedBoostButton.SceneObject,
        ];

        Assert.Equal([shown], notes.Where(static note => note.ActiveSelf).Select(static note => note.Name));
        Assert.Equal(isLocked, button._lockImageGo.ActiveSelf);
        Assert.Equal(shown is "Badge" or "Free", button._useButton.Interactable);
        // After Lock(true) a tap no longer presses the button. A booster that is still locked
        // answers with the name of the level instead, which the last argument of Make's Init
        // supplies.
        button.Lock(true);
        _play.Stage.Tap(button._useButton);
        Assert.Equal(isLocked ? ["Level 7"] : [], _heard);
    }

    [Fact]
    public void A_level_can_close_in_the_frame_in_which_a_booster_is_pressed()
    {
        // No frame is run after the tap, so Dispose closes the level while the press is still
        // fresh.
        _play.Stage.Tap(Make(count: 3)._useButton);
        Assert.Equal(["pressed"], _heard);
    }

    [Fact]
    public void A_second_tap_puts_the_booster_down()
    {
        BoostButton button = Make(count: 3);
        _play.Stage.Tap(button._useButton);
        // The growth is animated, so the scale is read after 0.4 seconds, and after the same time
        // it must be back at exactly 1.
        _play.Stage.Run(0.4);
        Assert.True(button.Transform.LocalScale.X > 1.05f);

        _play.Stage.Tap(button._useButton);
        _play.Stage.Run(0.4);
        Assert.Equal(["pressed", "released"], _heard);
        Assert.Equal(1, button.Transform.LocalScale.X);
    }

    [Fact]
    public void Who_buys_a_booster_takes_it_up_at_once_until_the_level_is_won()
    {
        BoostButton button = Make(count: 0);
        _play.Stage.Tap(button._addButtons[0]);
        // The purchase goes through the offer controller that Make puts into the modals builder.
        // Two frames later the button is pressed without another tap.
        _play.Stage.Step(2);
        Assert.True(button.Pressed);

        // The cancel message carries the button's id and releases it, so that the purchase after
        // the win starts from an unpressed button.
        BoosterInputCancelled cancelled = _play.Messages.GetMessage<BoosterInputCancelled>();
        cancelled.Set(button.Id);
        _play.Messages.TriggerEvent(cancelled);
        Assert.False(button.Pressed);

        LevelFinishedEvent won = _play.Messages.GetMessage<LevelFinishedEvent>();
        won.outcome = LevelOutcome.Win;
        _play.Messages.TriggerEvent(won);
        _play.Stage.Tap(button._addButtons[0]);
        Assert.False(button.Pressed);
    }

    public void Dispose() => _play.Dispose();

    private BoostButton Make(int count, bool isLocked = false, bool isTutorialLevel = false)
    {
        // The inventory uses the Uid of the config row below as its key, which ties the count to
        // this button.
        _play.Inventory.AddBooster("shovel", count);
        var config = RowForm.Pack<BoosterConfig, BoosterConfigT>(new BoosterConfigT { Uid = "shovel", EnumName = "Shovel" });
        BoostHandlerBase handler = BoostHandlerBase.MakeHandler(config);
        // The handler gets its level services before the button receives it in its own Init.
        handler.Init(
            _play.Get<IGridController>(), _play.Input, _play.Game, _play.Get<IPlayerManager>(), _play.Messages, isTutorialLevel);
        SceneObject copy = Templates.Copy(Templates.Get("BoostButton")!, _play.Stage.Canvas.Transform);
        BoostButton button = copy.Get<BoostButton>()!;
        // The listeners are attached before Init, so nothing that the button raises from then on
        // is missed.
        button.OnPressed += _ => _heard.Add("pressed");
        button.OnReleased += _ => _heard.Add("released");
        button.OnSpeechBubbleShown += (_, levelName) => _heard.Add(levelName);
        button.Init(
            StandIn.For<IContext>(
                StandIn.For<ILockManager>(isLocked),
                StandIn.For<IVibrationsWrapper>(),
                StandIn.For<IBoostDescriptionPanel>(),
                _play.Get<HighlightSystem>(),
                StandIn.For<IModalsBuilder>(StandIn.For<IOutOfMovesBoosterOfferController>()),
                _play.Messages,
                StandIn.For<ILevelAnalyticsReporter>()),
            handler,
            copy.Add<BoostResources>(),
            _play.Game.Level!,
            isTutorialLevel,
            isTutorialPassed: true,
            levelName: "Level 7");
        // One frame passes before a test looks at the button or taps it.
        _play.Stage.Step();
        return button;
    }
}
