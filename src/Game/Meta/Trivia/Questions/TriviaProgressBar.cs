using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>The bar of a streak or of a challenge's rounds, with a pin at its tip and multipliers below.</summary>
public sealed class TriviaProgressBar : QzvComponent
{
    [Authored]
    internal ProgressBar _bar = null!;

    [Authored]
    internal Transform _startAnchor = null!;

    [Authored]
    internal Transform _endAnchor = null!;

    [Authored]
    internal Transform _pin = null!;

    [Authored]
    internal Transform _labelsRoot = null!;

    [Authored]
    internal SceneObject _labelTemplate = null!;

    /// <summary>Keeps the tip of a partly filled bar short of its mark.</summary>
    [Authored]
    internal float _progressBarFillValueOffset = -0.02f;

    [Authored]
    internal float _fillingDelay = 0.3f;

    [Authored]
    internal float _fillingTime = 1;

    [Authored]
    internal Ease _fillingEase = Ease.InOutSine;

    private int _lastProgressValue;

    public static string FormatMultiplier(int multiplier) => $"{multiplier}x";

    /// <summary>Divides the bar into parts with the labels "1x" and up.</summary>
    public void SetMultipliers(int count)
    {
        while (_labelsRoot.Children.Count > 0)
            _labelsRoot.Children[^1].SceneObject.DestroyNow();

        for (int i = 1; i <= count; i++)
        {
            SceneObject label = Templates.Copy(_labelTemplate, _labelsRoot, active: true);
            label.GetInChildren<UiText>(includeInactive: true)!.Text = FormatMultiplier(i);
        }
    }

    public float GetFillAmount(int progress, int max) =>
        ((float)progress / Math.Max(max, 1)) + (progress > 0 && progress < max ? _progressBarFillValueOffset : 0);

    /// <param name="instant">False moves the bar there from the progress that it showed last.</param>
    public void SetProgress(int progress, int max, bool instant)
    {
        this.StopTweens();
        float from = GetFillAmount(instant ? progress : _lastProgressValue, max);
        SetFill(from);
        if (!instant && progress != _lastProgressValue)
        {
            Tweens.Value(from, GetFillAmount(progress, max), _fillingTime, SetFill, this)
                .After(_fillingDelay)
                .WithEase(_fillingEase);
        }

        _lastProgressValue = progress;
    }

    private void SetFill(float fill)
    {
        fill = Math.Clamp(fill, 0, 1);
        _bar.SetProgress(fill);
        _pin.LocalPosition = Vector3.Lerp(_startAnchor.LocalPosition, _endAnchor.LocalPosition, fill);
    }
}
