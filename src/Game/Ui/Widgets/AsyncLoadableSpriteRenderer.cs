namespace Tilewind.Ui.Widgets;

/// <summary>Shows a picture of the world by its name as soon as it is loaded.</summary>
public sealed class AsyncLoadableSpriteRenderer : AsyncLoadablePicture<WorldSprite>
{
    protected override void SetSprite(WorldSprite drawable, Sprite? sprite) => drawable.Sprite = sprite;
}
