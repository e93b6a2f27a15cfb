/*
 * Shows the hits left on a sticker tile as a pile of images, or for the slate skin as one image
 * out of a set. Setup stores the skin, fills that set with sprites and redraws. UpdateView keeps
 * the count, so that Setup can repeat it.
 */
using Tilewind.App.Audio;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class StickerLayerRenderer : TileLayerRendererBase
{
    /// <summary>Parts of a crate, one for each hit that is left.</summary>
    [Authored]
    internal SceneObject[] _images = [];

    /// <summary>Whole slates, of which one shows.</summary>
    [Authored]
    internal SceneObject[] _slateImages = [];

    [Authored]
    internal string _takeHitSoundUid = "StickerDestroy";

    private StickerSkin _currentSkin;
    private int _currentCount;

    public void ResetView() => _images.ShowFirst(0);

    public void UpdateView(int count)
    {
        _currentCount = count;
        bool isSlate = _currentSkin == StickerSkin.Slate;
        _images.ShowFirst(isSlate ? 0 : count);
        // A slate with 3 hits left shows index 2; with 0 left the index is -1, the value that also
        // stands for no slate.
        _slateImages.ShowOnly(isSlate ? count - 1 : -1);
    }

    public void Setup(StickerRenderVariant variant)
    {
        _currentSkin = variant.Skin;
        SceneObject[] images = _currentSkin == StickerSkin.Slate ? _slateImages : _images;
        for (int i = 0; i < images.Length; i++)
        {
            if (images[i].Get<WorldSprite>() is { } image)
                image.Sprite = variant.GetTileSpriteAtIndex(i);
        }

        UpdateView(_currentCount);
    }

    public void PlayFx() => AudioProxy.PlaySound(_takeHitSoundUid);
}
