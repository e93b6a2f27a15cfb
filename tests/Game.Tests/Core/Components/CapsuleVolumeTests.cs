/*
 * Checks CapsuleVolume.OverlapPoint by asking a lying and an upright capsule about the same spot,
 * with the two axes swapped for the upright one.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Testing;
using Tilewind.Core.Components;

namespace Tilewind.Tests.Core.Components;

public class CapsuleVolumeTests
{
    /// <summary>
    /// A size of 4 by 2 means a straight part of 4 with a half circle of radius 1 at both ends. The
    /// reach is 4 / 2 + 1 = 3, and 3 itself is already outside.
    /// </summary>
    [Theory]
    [InlineData(2.9f, 0, true)]
    [InlineData(3, 0, false)]
    [InlineData(0, 0.5f, true)]
    [InlineData(0, 1.5f, false)]
    [InlineData(1.9f, 0.9f, true)]
    public void An_upright_capsule_is_a_lying_one_turned(float along, float across, bool isInside)
    {
        using TestStage stage = new();
        CapsuleVolume lying = Add(new Vector2(4, 2), VolumeBase.Direction.Horizontal);
        CapsuleVolume upright = Add(new Vector2(2, 4), VolumeBase.Direction.Vertical);
        Assert.Equal(isInside, lying.OverlapPoint(new Vector2(along + 5, across)));
        Assert.Equal(isInside, upright.OverlapPoint(new Vector2(across + 5, along)));
    }

    private static CapsuleVolume Add(Vector2 size, VolumeBase.Direction direction)
    {
        SceneObject effect = new("Effect");
        effect.Transform.Position = new Vector3(5, 0, 0);
        return effect.Add<CapsuleVolume>(added => (added._size, added._direction) = (size, direction));
    }
}
