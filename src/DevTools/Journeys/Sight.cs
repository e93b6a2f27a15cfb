using System.Numerics;
using Engine.Testing;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Journeys;

/// <summary>Finds the objects that a player can see and touch in the current frame.</summary>
/// <remarks>
/// A thing is named by the text that it shows, by the id of that text, by the name of its object, or by a path of object names
/// such as "StartLevelModal/CloseButton", which may leave out objects in between.
/// </remarks>
internal static class Sight
{
    /// <summary>The first active component of its kind in the scene, or null.</summary>
    public static T? Find<T>()
        where T : class =>
        GameLoop.Current.Roots.Select(static root => root.SceneObject.GetInChildren<T>()).OfType<T>().FirstOrDefault();

    public static IEnumerable<T> FindAll<T>()
        where T : class =>
        GameLoop.Current.Roots.SelectMany(static root => root.SceneObject.GetAllInChildren<T>());

    /// <summary>Returns every active object of that name, covered or not.</summary>
    public static IEnumerable<UiRect> Named(string name)
    {
        string[] path = name.Split('/');
        var found = new List<UiRect>();
        foreach (Transform root in GameLoop.Current.Roots)
            Collect(root, name, path, found);

        return found;
    }

    public static bool IsOnScreen(UiRect thing) =>
        Rect.Between(Vector2.Zero, GameScreen.Size).Contains(TestStage.MiddleOf(thing));

    public static bool IsFadedOut(UiGraphic graphic)
    {
        for (Transform? above = graphic.Transform; above is not null; above = above.Parent)
        {
            if (above.SceneObject.Get<DrawScope>() is { ContentAlpha: <= 0 })
                return true;
        }

        return graphic.Color.A <= 0;
    }

    /// <summary>Whether the object lies in a part of the interface whose controls are switched off together.</summary>
    public static bool IsInLockedGroup(UiRect thing)
    {
        for (Transform? above = thing; above is not null; above = above.Parent)
        {
            if (above.SceneObject.Get<UiGroup>() is { Interactable: false, Enabled: true })
                return true;
        }

        return false;
    }

    /// <summary>Whether a tap on the object's centre reaches it, and no control there is switched off.</summary>
    public static bool AnswersTap(UiRect thing) =>
        CanBeTapped(thing) && TopAt(thing)?.SceneObject.GetInParents<UiControl>() is not { AnswersTouches: false };

    /// <summary>
    /// Whether a tap on the object's centre reaches it, or the control that it labels. The control may be switched off.
    /// </summary>
    public static bool CanBeTapped(UiRect thing)
    {
        if (!UiPointer.Enabled || !IsOnScreen(thing) || TopAt(thing) is not { } hit)
            return false;

        return hit.Transform.IsWithin(thing) || (ReceiverOf(thing) is { } receiver && receiver == ReceiverOf(hit.Transform));
    }

    /// <summary>Returns the graphic that receives a tap on the object's centre, or null.</summary>
    public static UiGraphic? TopAt(UiRect thing) => GameLoop.Current.DrawList.HitTest(TestStage.MiddleOf(thing));

    /// <summary>The controls that answer a tap now.</summary>
    public static IEnumerable<UiControl> Controls() =>
        FindAll<UiControl>().Where(static control => control.AnswersTouches && CanBeTapped(control.Rect));

    /// <summary>Images without a sprite that are drawn as opaque white boxes.</summary>
    public static IEnumerable<UiImage> MissingPictures() =>
        GameLoop.Current.DrawList.Drawables.OfType<UiImage>().Where(static image =>
            image is { Sprite: null, Enabled: true, Effect: null, Rect.Size: { X: > 0, Y: > 0 } }
            && image.Color == Tint.White
            && image.SceneObject.Get<UiGradient>() is null
            && IsOnScreen(image.Rect));

    /// <summary>The active labels that have a text, whether they are covered or not.</summary>
    public static IEnumerable<UiText> Labels() =>
        GameLoop.Current.DrawList.Drawables.OfType<UiText>().Where(static label => label.Text.Length > 0);

    /// <summary>The name of the template of the screen or modal that a part belongs to; null for the HUD and overlays.</summary>
    public static string? ViewOf(Component part) => part.SceneObject.GetInParents<ViewPresenter>()?.Name;

    public static string PathOf(Transform thing) =>
        thing.Parent is { } parent ? $"{PathOf(parent)}/{thing.SceneObject.Name}" : thing.SceneObject.Name;

    private static Transform? ReceiverOf(Transform thing) =>
        ((Component?)thing.SceneObject.GetInParents<IClicked>() ?? thing.SceneObject.GetInParents<UiControl>())?.Transform;

    private static void Collect(Transform branch, string name, string[] path, List<UiRect> found)
    {
        if (!branch.SceneObject.ActiveInHierarchy)
            return;

        if (branch is UiRect rect && (Shows(rect, name) || (IsCalled(rect, path[^1]) && LiesIn(rect, path.AsSpan(..^1)))))
            found.Add(rect);

        foreach (Transform child in branch.Children)
            Collect(child, name, path, found);
    }

    private static bool IsCalled(Transform thing, string name) => thing.SceneObject.Name == name || Shows(thing, name);

    private static bool Shows(Transform thing, string text) =>
        thing.SceneObject.Get<UiText>() is { } label
        && (label.Text == text || thing.SceneObject.Get<LocalizedTextPro>()?.TextId == text);

    private static bool LiesIn(Transform thing, ReadOnlySpan<string> path)
    {
        for (Transform? above = thing.Parent; above is not null && !path.IsEmpty; above = above.Parent)
        {
            if (above.SceneObject.Name == path[^1])
                path = path[..^1];
        }

        return path.IsEmpty;
    }
}
