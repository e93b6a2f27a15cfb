using System.Collections;
using System.Numerics;
using Tilewind.App;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Effects;

/// <summary>A currency icon that is thrown up, bounces, and is collected after a time or by a tap.</summary>
/// <remarks>Speeds and distances are in the units of the parent, per second. The object destroys itself at the end.</remarks>
public sealed class GenericCurrencyDropable : QzvComponent
{
    /// <summary>How much the vertical speed drives the motion; at rest it is slowed by this share.</summary>
    private const float CoefOfSlowing = 0.5f;

    /// <summary>The direction of the next single drop. They go right and left in turn.</summary>
    private static readonly ProcessValue<int> s_sign = new(1);

    [Authored]
    internal float _durationSeconds = 2.5f;

    [Authored]
    internal UiImage _image = null!;

    [Authored]
    internal UiButton _imageButton = null!;

    [Authored]
    internal float _maxStartYSpeed = 10;

    [Authored]
    internal float _maxStartXSpeed = 5;

    [Authored]
    internal float _grav = -5;

    [Authored]
    internal float _baseGroundOffset = -5;

    [Authored]
    internal float _maxRandomGroundOffset = 5;

    /// <summary>The share of the vertical speed that a bounce keeps.</summary>
    [Authored]
    internal float _bounceRatio = 0.1f;

    /// <summary>Each drop bounces this often, or once more or less.</summary>
    [Authored]
    internal int _numOfBounces = 3;

    [Authored]
    internal string _startFlySoundId = "CurrencyFlyStart";

    [Authored]
    internal string _endFlySoundId = "CurrencyFlyEnd";

    private float _xSpeedMultiplier;
    private bool _onlyOneCurrency;
    private Action<Transform?>? _onFinish;
    private ICoroutineExecutor? _coroutineExecutor;
    private Routine? _dropRoutine;

    /// <summary>Set it to throw the icon again in the next frame.</summary>
    public bool PlayAnimation { get; set; }

    /// <param name="onFinish">Receives the icon's transform, or null if the icon is gone.</param>
    /// <param name="xSpeedMultiplier">Spreads several drops apart; it is ignored for a single one.</param>
    public void StartDrop(
        ICoroutineExecutor coroutineExecutor, Action<Transform?>? onFinish, float xSpeedMultiplier, bool onlyOneCurrency)
    {
        _coroutineExecutor = coroutineExecutor;
        _onFinish = onFinish;
        _xSpeedMultiplier = xSpeedMultiplier;
        _onlyOneCurrency = onlyOneCurrency;
        _dropRoutine = coroutineExecutor.StartCoroutine(Drop());
        coroutineExecutor.StartCoroutine(FinishInTime());
    }

    public void SetIconSprite(Sprite? sprite) => _image.Sprite = sprite;

    protected override void OnCreated() => _imageButton.ReplaceOnClick(Finish);

    protected override void OnFrame()
    {
        if (PlayAnimation)
            _coroutineExecutor?.StartCoroutine(Drop());

        PlayAnimation = false;
    }

    protected override void OnDisabled() => Finish();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _onFinish = null;
    }

    private IEnumerator Drop()
    {
        AudioProxy.PlaySound(_startFlySoundId);
        Transform icon = Transform;
        float speedY = _maxStartYSpeed * ShowRandom.Between(0.6f, 1);
        float speedX = _maxStartXSpeed * DrawSideways();
        float floor = icon.LocalPosition.Y + _baseGroundOffset + (_maxRandomGroundOffset * ShowRandom.Between(-1f, 1));
        _numOfBounces = ShowRandom.Between(_numOfBounces - 1, _numOfBounces + 2);
        while (_numOfBounces > 0 && icon.IsAlive())
        {
            if (icon.LocalPosition.Y < floor && speedY < 0)
            {
                speedY *= -_bounceRatio;
                _numOfBounces--;
            }

            float pace = FrameTime.Delta * (1 - CoefOfSlowing - (CoefOfSlowing * MathF.Abs(speedY) / _grav));
            icon.LocalPosition += new Vector3(speedX * pace, speedY * FrameTime.Delta, 0);
            speedY += _grav * pace;
            yield return null;
        }
    }

    private float DrawSideways()
    {
        if (!_onlyOneCurrency)
            return _xSpeedMultiplier * ShowRandom.Between(0.8f, 1.2f);

        int sign = s_sign.Value;
        s_sign.Value = -sign;
        return sign * ShowRandom.Between(0.6f, 1);
    }

    private IEnumerator FinishInTime()
    {
        yield return Wait.Seconds(_durationSeconds);
        Finish();
    }

    private void Finish()
    {
        if (_dropRoutine is null)
            return;

        _dropRoutine.Stop();
        _dropRoutine = null;
        Action<Transform?>? onFinish = _onFinish;
        _onFinish = null;
        onFinish?.Invoke(_image.OrNull()?.Transform);
        if (!this.IsAlive())
            return;

        AudioProxy.PlaySound(_endFlySoundId);
        SceneObject.Destroy();
    }
}
