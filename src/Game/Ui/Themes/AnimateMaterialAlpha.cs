/*
 * While enabled, swaps the picture's effect for a copy, writes the picture's alpha into it late in
 * each frame, and puts the original back when disabled.
 */
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Themes;

/// <summary>Gives the effect of the picture beside it the picture's own alpha, so that both fade together.</summary>
public sealed class AnimateMaterialAlpha : QzvComponent
{
    private const string Alpha = "_Alpha";

    private UiImage? _image;
    private DrawEffect? _originalMaterial;
    /// <summary>
    /// False if there is no picture or it has no effect; the component then does nothing. It also
    /// guards the uses of _image that assume it isn't null.
    /// </summary>
    private bool _hasMaterial;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _image = SceneObject.Get<UiImage>();
        _originalMaterial = _image?.Effect;
        _hasMaterial = _originalMaterial is not null;
        // Works on a copy, so that the alpha written later leaves the original effect unchanged.
        if (_hasMaterial)
            _image!.Effect = _originalMaterial!.Copy();
    }

    protected override void OnLateFrame()
    {
        if (_hasMaterial && _image!.Effect is { } effect)
            effect[Alpha] = new Vector4(_image.Alpha, 0, 0, 0);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // The picture may be destroyed before this component is disabled, and then there is
        // nothing to restore.
        if (_hasMaterial && _image.IsAlive())
            _image.Effect = _originalMaterial;

        _hasMaterial = false;
    }
}
