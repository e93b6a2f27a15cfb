using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Shifts hue, saturation, value and alpha of the image on the same object while it is enabled.</summary>
public sealed class HSVImage : QzvComponent
{
    private const string HsvaAdjust = "_HSVAAdjust";

    private UiImage? _image;
    private DrawEffect? _originalMaterial;

    /// <summary>The effect that the image gets a copy of. It takes the tint and the alpha of the image by itself.</summary>
    [Authored]
    public DrawEffect HSVMaterial { get; set; } = new("hsv");

    /// <summary>The offsets for hue, saturation, value and alpha. They are read when the component is enabled.</summary>
    [Authored]
    public Vector4 HSVAAdjust { get; set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _image = SceneObject.Get<UiImage>();
        if (_image is null)
            return;

        _originalMaterial = _image.Effect;
        _image.Effect = HSVMaterial.Copy();
        _image.Effect[HsvaAdjust] = HSVAAdjust;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _image.OrNull()?.Effect = _originalMaterial;
    }
}
