using System.Collections;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Keeps the preferred layout height of an image in the aspect ratio of its sprite.</summary>
public sealed class ImageSizeFitter : Component
{
    public void Refresh()
    {
        if (SceneObject.Get<UiImage>() is not { } image || SceneObject.Get<UiLayoutItem>() is not { } layout)
            return;

        float ratio = image.Sprite is { } sprite ? sprite.Size.Y / sprite.Size.X : 1;
        layout.PreferredHeight = image.Rect.SizeDelta.X * ratio;
    }

    protected override void OnEnabled() => StartRoutine(RefreshAfterLayout());

    private IEnumerator RefreshAfterLayout()
    {
        yield return null;
        Refresh();
    }
}
