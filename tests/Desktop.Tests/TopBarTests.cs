/*
 * Checks the lives in the top bar for a player with full lives, with two fewer and with two more,
 * and where a tap on them leads. The lives are changed through ILivesManager, and the widget is
 * read after the stage has run on.
 */
using Engine.Ui;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Hud.TopBar;
using Tilewind.Meta.Lives;

namespace Tilewind.Desktop.Tests;

public class TopBarTests
{
    [Theory]
    [InlineData(0, "5", "Full", false)]
    [InlineData(-2, "3", "30:00", false)]
    [InlineData(2, "5", "Full", true)]
    public void Lives_show_how_long_the_next_one_takes_and_lead_to_more(int change, string number, string text, bool hasExtra)
    {
        using GameRun game = new();
        Assert.True(game.WaitForMap());
        ILivesManager lives = game.Resolve<ILivesManager>();
        // Runs once for each missing life: from -2 it spends two of the five, and from 0 or above
        // it does nothing.
        for (int i = change; i < 0; i++)
            lives.SpendLife(hidden: false);

        // Ignoring the cap lets the count pass five. The number still reads 5, and only the extra
        // marker tells of the rest.
        if (change > 0)
            lives.AddLife(new LivesData { Count = change, IsIgnoreCap = true });

        // Lives that are added count when they have landed.
        game.Stage.Run(change > 0 ? 5 : 1);
        LivesTopBarWidget widget = game.Find<LivesTopBarWidget>();
        // A full count shows the fixed text and any other the timer, so the text is read from
        // whichever is on.
        string shown = widget._fullLivesTextHolder.ActiveSelf
            ? widget._fullLivesTextHolder.Get<UiText>()!.Text
            : widget._timerComponent!._timeText.Text;
        Assert.Equal((number, text, hasExtra), (widget._livesNumber!.Text, shown, widget._additionalLivesNotifier!.ActiveSelf));

        game.Stage.Tap(widget._buttons[0]);
        game.Stage.Run(1);
        bool isOffered = game.Stage.Loop.Roots.Any(
            static root => root.SceneObject.GetInChildren<NoMoreLivesViewPresenter>() is not null);
        Assert.Equal(change < 0, isOffered);
        Assert.Empty(game.Stage.Errors);
    }
}
