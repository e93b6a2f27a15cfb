using System.Numerics;
using Engine.Loop;
using Engine.Motion;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Particles;

/// <summary>Throws pictures about by a recipe.</summary>
public partial class ParticleEffect : UiGraphic
{
    [Authored]
    private ParticleRecipe _recipe = new();

    [Authored]
    private bool _playsWhenShown = true;

    private readonly List<Particle> _particles = [];
    private Vector2[] _outline = [];
    private float _time;
    private float _owed;
    private Random? _random;

    public ParticleEffect()
    {
        CatchesPointer = false;
    }

    public ParticleRecipe Recipe
    {
        get => _recipe;
        set => _recipe = value;
    }

    public bool PlaysWhenShown
    {
        get => _playsWhenShown;
        set => _playsWhenShown = value;
    }

    /// <summary>True while the effect throws new particles.</summary>
    public bool IsThrowing { get; private set; }

    /// <summary>True while anything of the effect is still to be seen or to come.</summary>
    public bool IsPlaying => IsThrowing || _particles.Count > 0;

    public int Count => _particles.Count;

    /// <summary>Effects of one recipe and one seed look alike.</summary>
    public void SetSeed(int seed) => _random = new Random(seed);

    /// <summary>Starts anew; the particles in the air stay.</summary>
    public void Play(bool withChildren = true)
    {
        _time = -_recipe.Delay;
        _owed = 0;
        IsThrowing = true;
        if (_time >= 0)
            Throw(_recipe.Burst);

        ForChildren(withChildren, static child => child.Play(withChildren: false));
    }

    /// <summary>Throws no more; the particles in the air go on unless they are cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        IsThrowing = false;
        if (clear)
            Clear(withChildren: false);

        ForChildren(withChildren, child => child.Stop(withChildren: false, clear));
    }

    public void Clear(bool withChildren = true)
    {
        _particles.Clear();
        ShapeChanged();
        ForChildren(withChildren, static child => child.Clear(withChildren: false));
    }

    /// <summary>Sets the closed line, in the effect's own space, on which particles of an outline effect begin.</summary>
    public void SetOutline(IEnumerable<Vector2> points) => _outline = [.. points];

    protected override void OnEnabled()
    {
        GameLoop.Current.Motion.Add(MotionOrder.Particles, Step);
        if (_playsWhenShown)
            Play(withChildren: false);
    }

    protected override void OnDisabled()
    {
        GameLoop.Current.Motion.Remove(Step);
        Stop(withChildren: false, clear: true);
    }

    private void ForChildren(bool wanted, Action<ParticleEffect> act)
    {
        if (!wanted)
            return;

        foreach (ParticleEffect child in SceneObject.GetAllInChildren<ParticleEffect>())
        {
            if (!ReferenceEquals(child, this))
                act(child);
        }
    }
}
