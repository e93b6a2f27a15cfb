/*
 * Shows one of two groups of splinters, chosen by the skin in the effect's parameters, and hides
 * the other.
 */
namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Throws the splinters of a crate or of a slate.</summary>
public sealed class SingleAnimationEffectSticker : SingleAnimationEffect
{
    private const int SlateSkin = 1;

    [Authored]
    internal List<SceneObject> _crateParticles = [];

    [Authored]
    internal List<SceneObject> _slateParticles = [];

    public override void ApplyParameters(FxOptionalParameters parameters)
    {
        // Skin 1 is slate; any other value, such as 0 or 2, shows the crate.
        bool isSlate = parameters.skin == SlateSkin;
        _slateParticles.ForEach(particles => particles.SetActive(isSlate));
        _crateParticles.ForEach(particles => particles.SetActive(!isSlate));
    }
}
