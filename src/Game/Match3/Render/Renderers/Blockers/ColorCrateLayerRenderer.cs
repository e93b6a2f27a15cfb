/*
 * Shows one crate layer for each remaining hit and paints the crate's pictures. SetData gives both
 * groups of images the same colour but a sprite each, while ResetView and UpdateView only switch
 * layers, so looks and hit count can change independently.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class ColorCrateLayerRenderer : TileLayerRendererBase
{
    [Authored]
    internal WorldSprite[] _images = [];

    [Authored]
    internal WorldSprite[] _imagesSecondary = [];

    /// <summary>One layer for each remaining hit.</summary>
    [Authored]
    internal SceneObject[] _layers = [];

    [Authored]
    internal string _takeHitSoundUid = "StickerDestroy";

    public void ResetView() => _layers.ShowFirst(0);

    public void UpdateView(int count) => _layers.ShowFirst(count);

    public void PlayFx() => AudioProxy.PlaySound(_takeHitSoundUid);

    public void SetData(ColorCrateViewData data)
    {
        Paint(_images, data.Color, data.MainSprite);
        Paint(_imagesSecondary, data.Color, data.SecondarySprite);
    }

    private static void Paint(WorldSprite[] images, Tint color, Sprite? sprite)
    {
        foreach (WorldSprite image in images)
        {
            image.Color = color;
            // A null sprite leaves the image's present picture in place.
            image.Sprite = sprite ?? image.Sprite;
        }
    }
}
