using System.Collections;
using System.Globalization;
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Texts;

/// <summary>Shows a number, such as a gain of score, that fades and grows along two curves.</summary>
public sealed class SimpleIncrementText : QzvComponent
{
    [Authored]
    internal UiText _text = null!;

    [Authored]
    internal Curve _fadeAnimCurve = Curve.Lines((0, 0), (0.15f, 1), (0.7f, 1), (0.95f, 0));

    [Authored]
    internal Curve _scaleUpCurve = Curve.Lines((0, 0), (0.15f, 1.2f), (0.3f, 1), (1, 1));

    [Authored]
    internal float _duration = 1;

    /// <summary>On an inactive object the text is set but stays invisible.</summary>
    /// <param name="mask">A format with one placeholder, such as "+{0}".</param>
    public void Show(int incrementNumber, string mask)
    {
        _text.Text = string.Format(CultureInfo.InvariantCulture, mask, incrementNumber);
        _text.Alpha = 0;
        _text.Transform.LocalScale = Vector3.Zero;
        StopRoutines();
        if (ActiveAndEnabled)
            StartRoutine(Animate());
    }

    private IEnumerator Animate()
    {
        for (float timer = 0; timer < _duration; timer += FrameTime.Delta)
        {
            _text.Alpha = _fadeAnimCurve.At(timer / _duration);
            _text.Transform.LocalScale = new Vector3(_scaleUpCurve.At(timer / _duration));
            yield return null;
        }
    }
}
