/*
 * Shows one rocket for each remaining hit and switches their size between board and help panel.
 */
using System.Numerics;
using Tilewind.App.Audio;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class FireWorksLayerRenderer : TileLayerRendererBase
{
    /// <summary>One image for each remaining hit.</summary>
    [Authored]
    internal SceneObject[] _images = [];

    [Authored]
    internal Vector3 _previewScale = Vector3.One;

    [Authored]
    internal Vector3 _defaultScale = Vector3.One;

    [Authored]
    internal string _takeHitSoundUid = "StickerDestroy";

    public void ResetView()
    {
        // Resize sets the scale outright rather than multiplying it, so this undoes an earlier
        // PlayPreview.
        Resize(_defaultScale);
        UpdateView(0);
    }

    public void UpdateView(int count)
    {
        _images.ShowFirst(count);
        // Straightens the layer with each update, so a rotation left on it doesn't carry over.
        Transform.LocalRotation = Quaternion.Identity;
    }

    public override void PlayPreview() => Resize(_previewScale);

    public void PlayFx() => AudioProxy.PlaySound(_takeHitSoundUid);

    private void Resize(Vector3 scale)
    {
        foreach (SceneObject image in _images)
            image.Transform.LocalScale = scale;
    }
}
