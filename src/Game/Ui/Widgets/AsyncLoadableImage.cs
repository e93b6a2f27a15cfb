namespace Tilewind.Ui.Widgets;

/// <summary>Shows a picture of the interface by its name as soon as it is loaded.</summary>
public sealed class AsyncLoadableImage : AsyncLoadablePicture<UiImage>
{
    protected override void SetSprite(UiImage drawable, Sprite? sprite) => drawable.Sprite = sprite;
}
