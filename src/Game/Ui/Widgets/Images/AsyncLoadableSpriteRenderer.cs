namespace Tilewind.Ui.Widgets.Images;

/// <summary>Shows a sprite in the world by its name as soon as it is loaded.</summary>
public sealed class AsyncLoadableSpriteRenderer : AsyncLoadablePicture<WorldSprite>
{
    public override void SetSprite(Sprite? sprite) => SceneObject.Get<WorldSprite>()?.Sprite = sprite;
}
