/*
 * Swipes, turns by code and wheel notches move a view of three pages, each 400 wide, and the tests
 * check where it comes to rest. Build makes the view and writes the start and the end of each move
 * into _heard. A turn takes time, so the tests run the stage for 0.4 seconds before they look at
 * the resting place.
 */
using System.Numerics;

namespace Engine.Tests.Ui.Controls;

public class UiPageViewTests
{
    private readonly List<string> _heard = [];

    /// <summary>
    /// From page 1 a swipe of 60 falls back and one of 100 turns. Page 2 is the last, so longer
    /// swipes end there too.
    /// </summary>
    [Theory]
    [InlineData(-60, "moves, page 1")]
    [InlineData(-100, "moves, page 2")]
    [InlineData(-350, "moves, page 2")]
    [InlineData(-520, "moves, page 2")]
    [InlineData(300, "moves, page 0")]
    public void A_swipe_ends_on_a_whole_page(float way, string expected)
    {
        using var stage = new TestStage();
        UiPageView pages = Build(stage);
        pages.CurrentPage = 1;
        _heard.Clear();

        stage.Drag(new Vector2(540, 960), new Vector2(540 + way, 960));
        stage.Run(0.4);

        Assert.Equal(expected, string.Join(", ", _heard));
        Assert.Equal(-400 * pages.CurrentPage, pages.Content!.AnchoredPosition.X, 3);
    }

    [Fact]
    public void Code_turns_and_adds_pages()
    {
        using var stage = new TestStage();
        UiPageView pages = Build(stage);

        pages.TurnToNext();
        // The number changes at once, before the content has moved.
        Assert.Equal(1, pages.CurrentPage);
        stage.Run(0.4);
        Assert.Equal(3, pages.AddPage(new SceneObject("Page", stage.Canvas.Transform)));
        // A number past the end leads to the last page, 3, at -400 * 3 = -1200.
        pages.TurnTo(9);
        stage.Run(0.4);

        Assert.Equal("moves, page 1, moves, page 3", string.Join(", ", _heard));
        Assert.Equal(-1200, pages.Content!.AnchoredPosition.X, 3);

        stage.Wheel(pages, 1);
        stage.Wheel(pages, 1);
        Assert.Equal(1, pages.CurrentPage);
    }

    [Fact]
    public void A_swipe_on_a_touchpad_turns_page_by_page()
    {
        using var stage = new TestStage();
        UiPageView pages = Build(stage);

        // The touchpad reports a swipe in parts of a notch, and goes on for a while after it.
        for (int i = 0; i < 20; i++)
        {
            stage.Wheel(pages, -0.15f);
            stage.Step();
        }

        // The parts add up to three notches, yet count as one swipe and turn one page.
        Assert.Equal(1, pages.CurrentPage);
        stage.Run(0.4);
        // After the pause, a part of a notch alone is too little for another turn.
        stage.Wheel(pages, -0.15f);
        Assert.Equal(1, pages.CurrentPage);
    }

    private UiPageView Build(TestStage stage)
    {
        var ui = new UiBuilder();
        UiImage frame = ui.Image(stage.Canvas, "Pages", null, new Vector2(400, 300));
        SceneObject content = ui.Object(frame.SceneObject, "Content");
        for (int i = 0; i < 3; i++)
            ui.Object(content, "Page");

        UiPageView pages = frame.SceneObject.Add<UiPageView>(view => view.Content = (UiRect)content.Transform);
        pages.MoveStarted.Add(() => _heard.Add("moves"));
        pages.PageSettled.Add(page => _heard.Add("page " + page));
        stage.Step();
        return pages;
    }
}
