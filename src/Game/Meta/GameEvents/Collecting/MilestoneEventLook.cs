using System.Numerics;
using Tilewind.Meta.Hud.Events;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>Building blocks of the modals of the collection and the sweepstakes.</summary>
internal static class MilestoneEventLook
{
    private const float Radius = 38;

    /// <summary>A picture with round corners and a border. Children of the result are cut off at its edge.</summary>
    public static UiImage FramedPicture(
        this UiBuilder ui, SceneObject parent, string name, string picture, Vector2 size, Vector2? at = null)
    {
        UiImage image = ui.Image(ui.Window(parent, name, size, at), "Backdrop", LookPictures.Find(picture));
        image.CatchesPointer = false;
        return image;
    }

    /// <summary>An opening with round corners and a border, which cuts off its children.</summary>
    public static SceneObject Window(this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null)
    {
        SceneObject frame = ui.Object(parent, name, size, at);
        SceneObject window = ui.Object(frame, "Window", size);
        window.Add<UiClip>(static clip => clip.Radius = Radius);
        ui.Piece(frame, "Border", "info-border", size + new Vector2(8), scale: 1).CatchesPointer = false;
        return window;
    }

    /// <summary>Makes a window an empty carousel, whose pages are added at run time.</summary>
    public static HorizontalCarousel TurningPages(this UiBuilder ui, SceneObject window)
    {
        window.Add<Touchable>();
        var content = (UiRect)ui.Object(window, "Content").Transform;
        UiPageView pages = window.Add<UiPageView>(view => (view.Content, view.Vertical) = (content, false));
        return window.Add<HorizontalCarousel>(carousel => (carousel._root, carousel._horizontalScrollRect) = (content, pages));
    }
}
