/*
 * Adds what a moving effect leaves behind, as a ribbon or a stream of small particles, and the
 * capsule that marks the area it hits. Ribbon puts its component on a new object under the
 * sketch's current Art, while Wake goes through Throw, which turns the picture names into sprites.
 * Called inside the action of a Part, they therefore attach to that part and follow it.
 */
using System.Numerics;
using Engine.Particles;
using Tilewind.Core.Components;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Effects.Art;

// What something that moves leaves behind.
internal sealed partial class FxSketch
{
    /// <summary>A ribbon of light.</summary>
    public WorldTrail Ribbon(string color, float width = 0.4f, float seconds = 0.3f, string picture = "")
    {
        SceneObject part = _ui.Object(Art, "Trail", Vector2.One);
        return part.Add<WorldTrail>(trail =>
        {
            trail.Width = width;
            trail.Seconds = seconds;
            trail.Color = Tint.Parse(color);
            // An empty name skips the lookup and leaves the ribbon without a sprite.
            trail.Sprite = picture.Length == 0 ? null : TileArt.Picture(picture);
            // Additive for any colour, unlike Light and Still, which reserve that for white.
            trail.Style = DrawStyle.Additive;
        });
    }

    /// <summary>Small things that stay behind and go out. Sizes are in cells, whatever moves.</summary>
    public ParticleEffect Wake(
        string picture, string color = White, float perSecond = 30, float size = 0.25f, float seconds = 0.45f) =>
        Throw(
            "Wake",
            new ParticleRecipe
            {
                PerSecond = perSecond,
                Seconds = 1,
                Loops = true,
                Life = (seconds * 0.6f, seconds),
                Size = (size * 0.5f, size),
                SizeOverLife = s_shrink,
                AlphaOverLife = Curve.Lines((0, 1), (0.5f, 0.8f), (1, 0)),
                Colors = [Tint.Parse(color)],
                Speed = (0.1f, 0.7f),
                Spin = (-120, 120),
                Area = ParticleArea.Circle,
                AreaSize = new Vector2(0.4f),
                StaysInWorld = true,
            },
            picture.Split(' '));

    /// <summary>The area that it hits.</summary>
    public VolumeBase Volume(float width, float height) =>
        Part("Volume").Add<CapsuleVolume>(volume => volume._size = new Vector2(width, height));
}
