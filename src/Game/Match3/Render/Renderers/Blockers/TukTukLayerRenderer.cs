/*
 * Draws the tuk-tuk, its turn and the number of passengers still missing. InitialSetup readies a
 * pooled object, then UpdateSize brings in colour, direction and count, and hands a changed count
 * to ShowCount. The last count is kept in _currentCount, which tells a first showing from a hit
 * and guards the delayed clearing of the 0. The help panel takes a shorter path that leaves this
 * count alone.
 */
using System.Globalization;
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Blockers;

/// <summary>A parked tuk-tuk that counts the passengers it waits for.</summary>
public sealed class TukTukLayerRenderer : DelayedAppearLayerRenderer
{
    private const string ShakeAnimation = "shake";
    private const string IdleAnimation = "idle";
    private const string DestroyAnimation = "exit";

    /// <summary>The part that is rotated to the driving direction.</summary>
    [Authored]
    internal UiRect? _content;

    [Authored]
    internal ActivePoolItem? _tuktukActivePoolItem;

    [Authored]
    internal UiRect? _tileRectTransform;

    /// <summary>The tuk-tuk's offset in the help panel.</summary>
    [Authored]
    internal Vector2 _helpPanelOffset = new(-16, 0);

    [Authored]
    internal UiText? _numberText;

    [Authored]
    internal SkeletonView? _tukTukSkeletalGraphic;

    [Authored]
    internal ParticleEffect? _hitParticleSystem;

    [Authored]
    internal ParticleEffect? _smokeParticleSystem;

    /// <summary>How long the 0 shows, in seconds.</summary>
    [Authored]
    internal float _destroyNumberDelay = 0.5f;

    /// <summary>
    /// -1 means that no count has been shown since InitialSetup.
    /// </summary>
    private int _currentCount = -1;

    public void InitialSetup()
    {
        // Without this a reused object would compare the new tile's count with the old one and
        // could burst into hit effects.
        _currentCount = -1;
        _tuktukActivePoolItem?.OnSpawn();
        _tukTukSkeletalGraphic?.Play(IdleAnimation, loops: true);
    }

    public void UpdateSize(TileKinds color, int orientation, int count, bool showPreview)
    {
        if (_tileRectTransform is not null)
            _tileRectTransform.AnchoredPosition = showPreview ? _helpPanelOffset : Vector2.Zero;

        if (showPreview)
        {
            // The preview shows no number and returns before the count and the skin are touched,
            // so PlayPreview sets the skin itself.
            ShowNumber("");
            Turn(0);
            return;
        }

        if (count == _currentCount)
            _tukTukSkeletalGraphic?.Play(IdleAnimation, loops: true);
        else
            ShowCount(count);

        _tukTukSkeletalGraphic?.SetSkin(color.GetSkinColor());
        Turn(orientation);
    }

    public void PlayDestroy() => _tuktukActivePoolItem?.OnRelease();

    public override void PlayPreview()
    {
        UpdateSize(TileKinds.Blue, orientation: 0, count: 5, showPreview: true);
        _tukTukSkeletalGraphic?.SetSkin(TileKinds.Blue.GetSkinColor());
        _tukTukSkeletalGraphic?.Play(IdleAnimation, loops: true);
    }

    private void ShowCount(int count)
    {
        // Read before the count is overwritten. From -1 to 5 the tuk-tuk shakes without particles;
        // from 5 to 4 it shakes with them.
        bool isFirst = _currentCount < 0;
        _currentCount = count;
        ShowNumber(count.ToString(CultureInfo.InvariantCulture));
        if (count == 0)
        {
            _tukTukSkeletalGraphic?.Play(DestroyAnimation);
            // The 0 stays readable while the exit clip starts. ClearNumber checks the count again,
            // as a new one may have come in meanwhile.
            InvokeWhileShown(_destroyNumberDelay, ClearNumber);
        }
        else
        {
            _tukTukSkeletalGraphic.PlayThenIdle(ShakeAnimation, IdleAnimation);
        }

        // The first count that is shown is not a hit.
        if (isFirst)
            return;

        _hitParticleSystem?.Play();
        _smokeParticleSystem?.Play();
    }

    private void ClearNumber()
    {
        // The object may stand for another tile by now.
        if (_currentCount == 0)
            ShowNumber("");
    }

    private void ShowNumber(string text)
    {
        if (_numberText.OrNull() is { } number)
            number.Text = text;
    }

    /// <summary>Rotates the tuk-tuk while keeping its number upright.</summary>
    private void Turn(int degrees)
    {
        if (_content is null)
            return;

        _content.LocalAngle = degrees;
        // The number is a descendant of the turned content, so the opposite angle cancels out: 90
        // and -90 leave it at 0.
        if (_numberText is not null)
            _numberText.Transform.LocalAngle = -degrees;
    }
}
