using System.Globalization;
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Components;
using Tilewind.Match3.Render;

namespace Tilewind.Levels.Screens;

/// <summary>Shows how many moves are left, and warns when they are few.</summary>
public sealed class TurnsPanelController : QzvComponent, ITurnsPanelController
{
    /// <summary>Plays the warning as long as it is enabled.</summary>
    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal UiText _numberText = null!;

    [Authored]
    internal UiText _titleText = null!;

    [Authored]
    internal int _lowMovesThreshold = 5;

    [Authored]
    internal AnimatableNumberText _newMovesAnimator = null!;

    /// <summary>The duration of the count-up when moves are added, in seconds.</summary>
    [Authored]
    internal float _countUpDuration = 2;

    [Authored]
    internal ParticleEffect? _hitParticleSystem;

    public Transform TextTargetTransform => _numberText.Transform;

    public void Setup(int moves)
    {
        _newMovesAnimator.KillIfNeeded();
        _numberText.Enabled = true;
        _titleText.Enabled = true;
        ShowNumber(moves);
        if (moves >= 1 && moves <= _lowMovesThreshold)
            _animator.Enabled = true;
        else
            StopAnimation();
    }

    public float AnimateNewMoves(int movesToAdd, int currentMoves, bool hasHaptics)
    {
        _newMovesAnimator.SetScoreAnimated(currentMoves, currentMoves + movesToAdd, _countUpDuration, hasHaptics);
        return _countUpDuration;
    }

    /// <summary>Ends the warning.</summary>
    public void StopAnimation()
    {
        if (!_animator.Enabled)
            return;

        _animator.Enabled = false;
        _numberText.Transform.LocalScale = Vector3.One;
    }

    public void ReduceTextNumber()
    {
        if (int.TryParse(_numberText.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
            ShowNumber(Math.Max(0, number - 1));
        else
            EngineLog.Error($"Can't parse {_numberText.Text}", this);
    }

    public void PlayHit()
    {
        if (_hitParticleSystem.IsAlive())
            _hitParticleSystem.Play();
    }

    private void ShowNumber(int number) => _numberText.Text = number.ToString(CultureInfo.InvariantCulture);
}
