/*
 * Makes the abstract SingleClipEffect usable as a component without changing it.
 */
namespace Tilewind.Match3.Render.Effects.Simple;

public class SingleAnimationEffect : SingleClipEffect;
