/*
 * Shows a whole number in the text component on its own object, either at once or by counting
 * towards it with a tween. The setters record their target in _current, so the next count starts
 * there and SetMaxScore can redraw the same number. Both animated setters stop a running tween
 * before they pass their range to Count. Count, the tween's steps and the instant setter draw
 * through Show, which applies the formatting.
 */
using System.Globalization;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Services.Haptics;
using Tilewind.Ui;

namespace Tilewind.Levels.Screens;

/// <summary>A number that counts to its next value.</summary>
public sealed class AnimatableNumberText : ContextedUiBehaviour
{
    /// <summary>Whether groups of three digits are separated by a space.</summary>
    [Authored]
    internal bool _commaFormatting = true;

    /// <summary>Whether the maximum is shown after the value.</summary>
    [Authored]
    internal bool _slashMaxFormat;

    private int _max;
    private int _current;
    private int _previous;
    private Tween? _scoreTween;
    private UiText? _text;
    private IVibrationsWrapper? _vibrations;

    public void SetScoreInstant(int score)
    {
        LazyInit();
        _previous = _current;
        _current = score;
        Show(score);
    }

    /// <summary>
    /// Starts from _current, the target of the last call, so the starting value doesn't depend on
    /// how far an interrupted count had got.
    /// </summary>
    public void SetScoreAnimated(int score, float duration)
    {
        LazyInit();
        KillIfNeeded();
        Count(_current, score, duration, hasHaptics: false);
    }

    public void SetScoreAnimated(int previous, int current, float duration, bool hasHaptics)
    {
        LazyInit();
        KillIfNeeded();
        Count(previous, current, duration, hasHaptics);
    }

    public void SetMaxScore(int max)
    {
        _max = max;
        Show(_current);
    }

    /// <summary>Stops a running count and shows its final value.</summary>
    public void KillIfNeeded()
    {
        _scoreTween?.Stop();
        _scoreTween = null;
    }

    /// <summary>
    /// With a maximum of 20, the value 5 gives "5/20" if _slashMaxFormat is set, and "5" otherwise.
    /// Both numbers go through the same digit grouping.
    /// </summary>
    public string GetCurrentText(int value) => _slashMaxFormat ? $"{Format(value)}/{Format(_max)}" : Format(value);

    protected override void InitWithContextInternal(IContext context) => _vibrations = context.Resolve<IVibrationsWrapper>();

    protected override void OnCreated()
    {
        base.OnCreated();
        LazyInit();
    }

    private void Count(int previous, int current, float duration, bool hasHaptics)
    {
        _previous = previous;
        _current = current;
        // Remembers the last number that gave a pulse, because several tween steps can round to
        // the same one. Starting from 3, the steps 3.2, 3.4 and 3.6 show 3, 3 and 4 and give a
        // single pulse, at 4.
        int shown = previous;
        _scoreTween = Tweens.Value(_previous, _current, duration, value => ShowStep((int)MathF.Round(value)), this)
            .WhenStopped(() =>
            {
                // The tween can also stop when this component is destroyed, and then the text must
                // not be touched.
                if (!Destroyed)
                    ShowStep(_current);
            });

        void ShowStep(int value)
        {
            Show(value);
            if (!hasHaptics || value == shown)
                return;

            shown = value;
            _vibrations?.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
        }
    }

    private void Show(int value)
    {
        // Looked up on demand, so that SetMaxScore, which doesn't call LazyInit, can draw too.
        // Without a text component nothing is shown.
        _text ??= SceneObject.Get<UiText>();
        if (_text is not null)
            _text.Text = GetCurrentText(value);
    }

    private string Format(int value) => _commaFormatting ? value.ToCurrency() : value.ToString(CultureInfo.InvariantCulture);
}
