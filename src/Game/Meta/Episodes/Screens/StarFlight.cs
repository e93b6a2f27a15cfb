using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Meta.Hud;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>Flies the stars that a task costs from the top bar to its build button.</summary>
public sealed class StarFlight : QzvComponent
{
    /// <summary>The pattern of the flying stars.</summary>
    [Authored]
    internal UiImage _star = null!;

    /// <summary>The pattern of the sparks where a star starts and lands.</summary>
    [Authored]
    internal ParticleEffect _starImpactFx = null!;

    [Authored]
    internal float _starFlyDuration = 0.55f;

    /// <summary>Seconds from one star to the next.</summary>
    [Authored]
    internal float _starDelay = 0.14f;

    [Authored]
    internal float _starStartDelay = 0.08f;

    /// <summary>Seconds for which the trail of a landed star stays.</summary>
    [Authored]
    internal float _trailDelay = 0.4f;

    [Authored]
    internal Curve _starFlyScale = Curve.Lines((0, 0.8f), (0.4f, 1.35f), (1, 0.7f));

    /// <summary>A dearer task flies only one star more than this; the rest are just counted down.</summary>
    [Authored]
    internal int _fastMinStars = 5;

    /// <summary>Each star that is only counted down comes this many times sooner than the one before.</summary>
    [Authored]
    internal int _fastMultiplier = 2;

    [Authored]
    internal string _starSoundId = "SceneStarLanding";

    /// <summary>An inactive star is free, and so is an impact that does not play.</summary>
    private readonly List<UiImage> _starsPool = [];
    private readonly List<ParticleEffect> _starImpactsPool = [];
    private GenericHudManager _genericHudManager = null!;
    private IVibrationsWrapper _vibrations = null!;
    private IEventDispatcher _eventDispatcher = null!;

    public void Init(IContext context)
    {
        _genericHudManager = context.Resolve<GenericHudManager>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
    }

    /// <summary>
    /// Sends one <see cref="StarFlyEvent"/> for each star of the button's cost, and ends when the last star has landed.
    /// </summary>
    public async Task StartStarFlyAnimation(BuildButton button, Action? onStarLanded, CancellationToken cancel)
    {
        int cost = button.StarCost;
        int flown = Math.Min(cost, _fastMinStars + 1);
        await Frames.Delay(_starStartDelay, cancel);
        _genericHudManager.TopBarController.PlayStarAnimationOnTaskComplete();

        Task lastLanding = Task.CompletedTask;
        for (int star = 0; star < flown; star++)
        {
            lastLanding = Launch(button.StarTarget, showsImpact: star == 0, onStarLanded).Ended(cancel);
            _eventDispatcher.Send<StarFlyEvent>();
            await Frames.Delay(_starDelay, cancel);
        }

        CountDownAsync(cost - flown, cancel).ForgetInFlow();
        await lastLanding;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (Component pooled in _starsPool.Concat<Component>(_starImpactsPool))
            pooled.OrNull()?.SceneObject.Destroy();

        _starsPool.Clear();
        _starImpactsPool.Clear();
    }

    private async Task CountDownAsync(int stars, CancellationToken cancel)
    {
        for (float pause = _starDelay; stars > 0; stars--)
        {
            _eventDispatcher.Send<StarFlyEvent>();
            pause /= _fastMultiplier;
            await Frames.Delay(pause, cancel);
        }
    }

    private Tween Launch(Transform target, bool showsImpact, Action? onLanded)
    {
        Vector3 from = _genericHudManager.TopBarController.StarPosition;
        Vector3 to = target.Position;
        PlayImpact(from);
        UiImage star = GetNextStar();
        star.Enabled = true;
        Pose(0);
        star.SceneObject.SetActive(true);
        return Tweens.Value(0, 1, _starFlyDuration, Pose, this).WithEase(Ease.Linear).WhenDone(StarCompleteHandler);

        // The star leaves sideways and comes in from above.
        void Pose(float share)
        {
            float x = float.Lerp(from.X, to.X, Easing.At(Ease.OutQuad, share));
            star.Transform.Position = new Vector3(x, float.Lerp(from.Y, to.Y, Easing.At(Ease.InQuad, share)), 0);
            star.Transform.LocalScale = new Vector3(_starFlyScale.At(share));
        }

        void StarCompleteHandler()
        {
            _vibrations.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
            onLanded?.Invoke();
            if (showsImpact)
                PlayImpact(to);

            star.Enabled = false;
            AudioProxy.PlaySound(_starSoundId);
            Tweens.Delay(_trailDelay, () => star.SceneObject.SetActive(false), star);
        }
    }

    private void PlayImpact(Vector3 position)
    {
        ParticleEffect impact = GetNextImpact();
        impact.Transform.Position = position;
        impact.SceneObject.SetActive(true);
        impact.Play();
    }

    private UiImage GetNextStar() => Take(_starsPool, _star, static pooled => !pooled.SceneObject.ActiveSelf);

    private ParticleEffect GetNextImpact() => Take(_starImpactsPool, _starImpactFx, static pooled => !pooled.IsPlaying);

    private T Take<T>(List<T> pool, T pattern, Predicate<T> isFree)
        where T : Component
    {
        if (pool.Find(isFree) is { } free)
            return free;

        pool.Add(Templates.Copy(pattern, _genericHudManager.StarFlightPath, active: false));
        return pool[^1];
    }
}
