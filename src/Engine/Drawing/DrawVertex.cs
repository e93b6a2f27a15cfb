using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>One corner of a triangle. The colour is premultiplied, one byte a channel, red lowest.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct DrawVertex(Vector3 position, uint color, Vector2 uv)
{
    public Vector3 Position = position;

    public uint Color = color;

    /// <summary>The place on the page as shares of its size, y downwards.</summary>
    public Vector2 Uv = uv;

    /// <summary>The packed form of a colour; with <paramref name="additive"/> it adds light instead of covering.</summary>
    public static uint Pack(Tint tint, bool additive = false)
    {
        float alpha = Math.Clamp(tint.A, 0, 1);
        uint packed = Channel(tint.R * alpha) | (Channel(tint.G * alpha) << 8) | (Channel(tint.B * alpha) << 16);
        return additive ? packed : packed | (Channel(alpha) << 24);
    }

    /// <summary>Multiplies two packed colours channel by channel.</summary>
    public static uint Multiply(uint a, uint b)
    {
        // Most pictures are white until they are tinted.
        if (a == uint.MaxValue)
            return b;

        uint product = 0;
        for (int shift = 0; shift < 32; shift += 8)
            product |= ((((a >> shift) & 0xff) * ((b >> shift) & 0xff)) + 127) / 255 << shift;

        return product;
    }

    private static uint Channel(float value) => (uint)((Math.Clamp(value, 0, 1) * 255) + 0.5f);
}
