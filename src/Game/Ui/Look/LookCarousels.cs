using System.Numerics;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Carousels;

namespace Tilewind.Ui.Look;

/// <summary>Builds carousels with their dots.</summary>
public static class LookCarousels
{
    /// <summary>The part of a carousel's height that its dots take.</summary>
    public const float DotsHeight = 48;

    private const float DotSize = 30;
    private const float SecondsOnAPage = 4;

    /// <summary>Adds pages and dots to an object, which they fill. The dots lie below the pages.</summary>
    public static T Carousel<T>(this UiBuilder ui, SceneObject owner)
        where T : PagedCarousel, new()
    {
        SceneObject view = ui.Object(owner, "Pages");
        ((UiRect)view.Transform).Fill(bottom: DotsHeight);
        view.Add<Touchable>();
        view.Add<UiClip>();
        var content = (UiRect)ui.Object(view, "Content").Transform;

        SceneObject dots = ui.Object(owner, "Dots", new Vector2(0, DotsHeight), new Vector2(0, DotsHeight / 2));
        var row = (UiRect)dots.Transform;
        (row.AnchorMin, row.AnchorMax) = (Vector2.Zero, Vector2.UnitX);
        dots.Add<UiRow>(static added => added.Alignment = Alignment.MiddleCenter);

        return owner.Add<T>(carousel =>
        {
            carousel._root = content;
            carousel._horizontalScrollRect = view.Add<UiPageView>(pages => (pages.Content, pages.Vertical) = (content, false));
            carousel._paginationView = dots.Add<PaginationView>();
            carousel._paginationPrefab = ui.PageDot(owner);
            carousel._autoScrollDueTime = carousel._autoScrollDelayTime = SecondsOnAPage;
        });
    }

    /// <summary>The template from which a <see cref="PaginationView"/> makes its dots.</summary>
    public static SceneObject PageDot(this UiBuilder ui, SceneObject owner)
    {
        SceneObject dot = ui.Object(owner, "Dot", new Vector2(DotsHeight));
        dot.SetActive(false);
        dot.KeepSize(DotsHeight);
        ui.TouchArea(dot);
        ui.Icon(dot, "Off", "dot", DotSize);
        UiImage on = ui.Icon(dot, "On", "dot-on", DotSize);
        dot.Add<PaginationToggleView>(view => (view._activeImage, view._button) = (on, dot.Add<UiButton>()));
        return dot;
    }
}
