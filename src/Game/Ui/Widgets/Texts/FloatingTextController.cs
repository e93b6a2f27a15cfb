using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Texts;

/// <summary>A label on an image that rises, fades out and then destroys its object.</summary>
public sealed class FloatingTextController : QzvComponent
{
    /// <summary>World units a second.</summary>
    [Authored]
    internal float speedY;

    [Authored]
    internal float beforeFadeTime;

    [Authored]
    internal float fadeTime;

    [Authored]
    internal Ease fadeEase;

    /// <summary>Seconds since the start; negative once the fade has begun.</summary>
    private float _timer;

    public void Init(string text) => SceneObject.GetInChildren<UiText>(includeInactive: true)!.Text = text;

    protected override void OnFrame()
    {
        Transform.Position += new Vector3(0, speedY * FrameTime.Delta, 0);
        if (_timer < 0)
            return;

        _timer += FrameTime.Delta;
        if (_timer <= beforeFadeTime)
            return;

        _timer = -1;
        UiImage image = SceneObject.Get<UiImage>()!;
        UiText label = SceneObject.GetInChildren<UiText>(includeInactive: true)!;
        Tweens.Value(image.Alpha, 0, fadeTime, alpha => image.Alpha = label.Alpha = alpha, this)
            .WithEase(fadeEase)
            .WhenDone(() => SceneObject.Destroy());
    }
}
