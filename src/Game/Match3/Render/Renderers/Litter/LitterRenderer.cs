/*
 * Dresses a piece of litter in the skin of a variant and plays its clips. Setup sets the sprites,
 * particle tints and skeleton skin, working with whichever of these the prefab has. PlayDestroy
 * plays the match clip, then hides the skeleton through ResetRenderer, and a later Setup shows it
 * again. _destroyEnd holds the caller's callback until the clip ends or the object is disabled.
 */
using Engine.Clips;
using Engine.Particles;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Renderers.Litter;

/// <summary>Draws litter in the skin of the level.</summary>
public sealed class LitterRenderer : TileLayerRendererBase
{
    [Authored]
    internal WorldSprite? _fullSpriteRenderer;

    /// <summary>
    /// Matched by index to the variant's part sprites; an empty entry is skipped.
    /// </summary>
    [Authored]
    internal List<WorldSprite?> _partsSpriteRenderers = [];

    [Authored]
    internal SkeletonView? _skeleton;

    [Authored]
    internal ParticleEffect? _skinParticles;

    [Authored]
    internal ParticleEffect? _skinBigParticles;

    // The tint of the particles.
    [Authored]
    internal Tint _particlesGreen = Tint.White;

    [Authored]
    internal Tint _particlesPurple = Tint.White;

    [Authored]
    internal Tint _particlesYellow = Tint.White;

    [Authored]
    internal string _skinNameGreen = "GreenWithPattern";

    [Authored]
    internal string _skinNamePurple = "PurpleWithPattern";

    [Authored]
    internal string _skinNameYellow = "YellowWithPattern";

    [Authored]
    internal string _idleAnimName = "Idle";

    [Authored]
    internal string _matchAnimName = "Match";

    /// <summary>
    /// Empty means that a tap plays nothing.
    /// </summary>
    [Authored]
    internal string _tapFeedbackAnimName = "";

    private readonly AwaitedEnd _destroyEnd = new();

    public void Setup(LitterRenderVariant variant)
    {
        if (_fullSpriteRenderer is not null)
            _fullSpriteRenderer.Sprite = variant.FullSprite;

        // Parts are dressed only if the counts agree. With 3 renderers and 4 sprites they all keep
        // their present sprites, and DressParts can index both lists without a range check.
        if (_partsSpriteRenderers.Count == variant.PartsSprites.Count)
            DressParts(variant.PartsSprites);

        Paint(_skinParticles, variant.LitterSkin);
        Paint(_skinBigParticles, variant.LitterSkin);
        if (_skeleton is not { } skeleton)
            return;

        skeleton.SceneObject.SetActive(true);
        string skin = SkinNameOf(variant.LitterSkin);
        // A skeleton without this skin keeps the one it has, but is still shown and idles.
        if (skeleton.HasSkin(skin))
        {
            skeleton.SetSkin(skin);
            skeleton.ShowAtRest();
        }

        if (_idleAnimName.Length > 0)
            skeleton.Idle(_idleAnimName);
    }

    public void ResetRenderer()
    {
        if (_skeleton is not { } skeleton)
            return;

        skeleton.ClearClips();
        skeleton.ShowAtRest();
        skeleton.SceneObject.SetActive(false);
    }

    public void PlayDestroy(Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        _skeleton.PlayToEnd(_matchAnimName, () =>
        {
            // Comes before Come, so the skeleton is already hidden when the caller goes on.
            ResetRenderer();
            _destroyEnd.Come();
        });
    }

    /// <summary>Plays the tap clip, if the litter has one.</summary>
    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        if (_tapFeedbackAnimName.Length > 0)
            _skeleton.PlayThenIdle(_tapFeedbackAnimName, _idleAnimName);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Ends a destruction whose clip was interrupted by disabling, so that its caller still
        // hears of it.
        _destroyEnd.Come();
    }

    private void DressParts(IReadOnlyList<Sprite?> sprites)
    {
        for (int i = 0; i < sprites.Count; i++)
        {
            if (_partsSpriteRenderers[i] is { } part)
                part.Sprite = sprites[i];
        }
    }

    private void Paint(ParticleEffect? particles, LitterSkin skin)
    {
        // A skin outside these three colours gives null, and the particles keep their present
        // colours.
        Tint? tint = skin switch
        {
            LitterSkin.Green or LitterSkin.GreenWithPattern => _particlesGreen,
            LitterSkin.Purple or LitterSkin.PurpleWithPattern => _particlesPurple,
            LitterSkin.Yellow or LitterSkin.YellowWithPattern => _particlesYellow,
            _ => null,
        };
        if (particles is not null && tint is { } color)
            particles.Recipe = particles.Recipe with { Colors = [color] };
    }

    private string SkinNameOf(LitterSkin skin) => skin switch
    {
        LitterSkin.Yellow or LitterSkin.YellowWithPattern => _skinNameYellow,
        LitterSkin.Purple or LitterSkin.PurpleWithPattern => _skinNamePurple,
        _ => _skinNameGreen,
    };
}
