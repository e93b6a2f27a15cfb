/*
 * Lets a view glow and shake. A glow is one tween on an effect shared by the view's drawables. A
 * shake is one chain that moves all free views of the same tile together, and each view's
 * _isShaking flag keeps it out of a second shake until the first has ended.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Layers.Views;

namespace Tilewind.Match3.Render.Layers;

public abstract partial class TileLayerViewBase
{
    /// <summary>
    /// Used both to create the effect and to recognise it later, so both places must use the same
    /// name.
    /// </summary>
    private const string GlowEffect = "lighten";

    private bool _glow;
    private Tween? _glowTweener;
    private TweenChain? _shakeTween;
    /// <summary>
    /// Set by whichever view of the tile starts the shake, so it can be true while this view's own
    /// _shakeTween is null.
    /// </summary>
    private bool _isShaking;

    public bool Glow
    {
        get => _glow;
        set
        {
            // Setting the same value again must not restart a running tween.
            if (_glow == value)
                return;

            _glow = value;
            if (_drawables.Count == 0)
                return;

            _glowTweener?.Stop();
            _glowTweener = SetGlow(value);
        }
    }

    public void ShakeWithSiblings(Action? onDone)
    {
        // Without views, or with none free to shake, the method returns and onDone is not called.
        if (_allLayerViews is not { } views)
            return;

        List<TileLayerViewBase> shaken = [.. views.OfType<TileLayerViewBase>().Where(CanShake)];
        if (shaken.Count == 0)
            return;

        foreach (TileLayerViewBase view in shaken)
            view._isShaking = true;

        // The flags are already set here, so a callback run by Finish that asks for another shake
        // does not pick these views.
        _shakeTween?.Finish();
        TweenChain chain = Tweens.Chain();
        (ShakeSettings position, ShakeSettings rotation) = M3Settings.TileShakeSettings;
        foreach (TileLayerViewBase view in shaken)
        {
            UiRect place = view._transform!;
            chain.With(place.ShakePosition(position.Duration, new Vector3(position.Amplitude), HowToShake(position)));
            chain.With(place.ShakeAngle(rotation.Duration, rotation.Amplitude, HowToShake(rotation)));
        }

        _shakeTween = chain;

        // However it ends: others wait for this.
        chain.WhenStopped(() =>
        {
            foreach (TileLayerViewBase view in shaken)
                view._isShaking = false;

            // An older chain may end after a newer one was stored, and must not clear it.
            if (ReferenceEquals(_shakeTween, chain))
                _shakeTween = null;

            onDone?.Invoke();
        });
    }

    /// <summary>Null when there is nothing to light up.</summary>
    protected virtual Tween? SetGlow(bool isOn)
    {
        float dark = M3Settings.GlowMinValue;
        string parameter = M3Settings.GlowParam;

        Drawable[] lit = [.. _drawables.Where(CanGlow)];
        if (lit.Length == 0)
            return null;

        // Reusing the effect lets a reversed glow go on from the brightness it has reached.
        DrawEffect effect = lit[0].Effect is { Name: GlowEffect } known
            ? known
            : new DrawEffect(GlowEffect) { [parameter] = new Vector4(dark, 0, 0, 0) };
        foreach (Drawable drawable in lit)
            drawable.Effect = effect;

        return Tweens
            .Change(
                () => effect[parameter].X,
                value => effect[parameter] = new Vector4(value, 0, 0, 0),
                isOn ? M3Settings.GlowMaxValue : dark,
                M3Settings.GlowInOutDuration,
                lit[0])
            .WhenDone(() =>
            {
                // Pictures without an effect are drawn together.
                foreach (Drawable drawable in lit)
                    drawable.Effect = isOn ? effect : null;
            });
    }

    /// <summary>Light behind a piece stays as it is, and so does what has an effect of its own.</summary>
    private static bool CanGlow(Drawable drawable) =>
        drawable is not UiText
        && drawable.Style != DrawStyle.Additive
        && (drawable.Effect is null || drawable.Effect.Name == GlowEffect);

    /// <summary>
    /// Leaves out views that another chain already moves, since the first chain to end would clear
    /// the flag for both.
    /// </summary>
    private static bool CanShake(TileLayerViewBase view) =>
        view is { _transform: not null, _isShaking: false } and not AnimalLayerView;

    private Shake HowToShake(ShakeSettings settings) =>
        new(settings.Frequency, settings.VectorAngleSpread, M3Settings.Snapping, M3Settings.FadeOut);
}
