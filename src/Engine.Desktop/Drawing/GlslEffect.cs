/*
 * Writes a compiled effect file of the framework into memory, with GLSL text as its shader code,
 * and lets the Effect constructor read it back. The reader goes strictly forward, so the order and
 * width of each write are the format itself: header, buffer, shader, parameters, technique,
 * closing signature. The parts refer to each other by index, and the order of the parameter list
 * fixes those indices throughout.
 */
using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Makes an effect of the framework from GLSL source at run time, so that no shader compiler is needed. The source is a fragment
/// shader with the varyings vFrontColor and vTexCoord0, the picture ps_s0, and parameters of four numbers each.
/// </summary>
internal static class GlslEffect
{
    /// <summary>
    /// The framework refuses a file of another version than its own, so this and the layout below
    /// change together with it.
    /// </summary>
    private const byte FormatVersion = 11;
    /// <summary>
    /// The class and type numbers are the values of EffectParameterClass and EffectParameterType.
    /// </summary>
    private const byte VectorClass = 1;
    private const byte ObjectClass = 3;
    private const byte FloatType = 3;
    private const byte TextureType = 7;

    private const string Head = """
        #ifdef GL_ES
        precision mediump float;
        #endif
        uniform sampler2D ps_s0;
        varying vec4 vFrontColor;
        varying vec4 vTexCoord0;

        """;

    public static Effect Create(GraphicsDevice device, string name, string fragment, IReadOnlyList<string> parameters)
    {
        string source = Declare(parameters) + fragment;
        var file = new MemoryStream();
        var writer = new BinaryWriter(file, Encoding.UTF8);

        writer.Write("MGFX"u8);
        writer.Write(FormatVersion);
        writer.Write((byte)0);
        writer.Write(HashOf(name + source));
        WriteBuffer(writer, parameters.Count);
        WriteShader(writer, name, source, parameters.Count);
        WriteParameters(writer, parameters);
        WriteTechnique(writer, name);
        writer.Write("MGFX"u8);
        return new Effect(device, file.ToArray());
    }

    private static string Declare(IReadOnlyList<string> parameters)
    {
        var source = new StringBuilder(Head);
        if (parameters.Count > 0)
            source.Append($"uniform vec4 ps_uniforms_vec4[{parameters.Count}];\n");

        // With the parameters Tone and Edge, the array has two elements, Tone becomes
        // ps_uniforms_vec4[0] and Edge ps_uniforms_vec4[1]. The preprocessor replaces these words
        // everywhere in the fragment, so a parameter's name must not serve for anything else
        // there.
        for (int i = 0; i < parameters.Count; i++)
            source.Append($"#define {parameters[i]} ps_uniforms_vec4[{i}]\n");

        return source.ToString();
    }

    /// <summary>The framework keeps compiled shaders by this number.</summary>
    private static int HashOf(string text)
    {
        // Computed by hand because string.GetHashCode differs from run to run. "ab" gives 17 * 31
        // + 97 = 624, then 624 * 31 + 98 = 19442; long texts wrap around.
        int hash = 17;
        foreach (char letter in text)
            hash = unchecked((hash * 31) + letter);

        return hash;
    }

    private static void WriteBuffer(BinaryWriter writer, int parameters)
    {
        writer.Write(parameters > 0 ? 1 : 0);
        if (parameters == 0)
            return;

        writer.Write("ps_uniforms_vec4");
        // Four floats take 16 bytes, so two parameters make a buffer of 32 bytes, with offsets 0
        // and 16.
        writer.Write((short)(16 * parameters));
        writer.Write(parameters);
        for (int i = 0; i < parameters; i++)
        {
            writer.Write(i);
            writer.Write((ushort)(16 * i));
        }
    }

    private static void WriteShader(BinaryWriter writer, string name, string source, int parameters)
    {
        // The length written below counts bytes. Characters outside ASCII would turn into question
        // marks.
        byte[] code = Encoding.ASCII.GetBytes(source);
        writer.Write(1);
        writer.Write(false);
        writer.Write(name);
        writer.Write("main");
        writer.Write(code.Length);
        writer.Write(code);

        // One picture, in the first place, given by the last parameter.
        writer.Write((byte)1);
        writer.Write((byte)0);
        writer.Write((byte)0);
        writer.Write((byte)0);
        writer.Write(false);
        writer.Write("ps_s0");
        // WriteParameters puts the texture after all others, so its index equals their count. It
        // has to fit into a byte.
        writer.Write((byte)parameters);

        writer.Write((byte)(parameters > 0 ? 1 : 0));
        if (parameters > 0)
            writer.Write((byte)0);

        writer.Write((byte)0);
    }

    private static void WriteParameters(BinaryWriter writer, IReadOnlyList<string> parameters)
    {
        writer.Write(parameters.Count + 1);
        foreach (string parameter in parameters)
        {
            // One row of four columns obliges the four floats that follow, the starting values.
            // The texture has no such data.
            WriteParameter(writer, VectorClass, FloatType, parameter, rows: 1, columns: 4);
            for (int i = 0; i < 4; i++)
                writer.Write(0f);
        }

        WriteParameter(writer, ObjectClass, TextureType, "Texture", rows: 0, columns: 0);
    }

    private static void WriteParameter(BinaryWriter writer, byte kind, byte type, string name, byte rows, byte columns)
    {
        writer.Write(kind);
        writer.Write(type);
        writer.Write(name);
        writer.Write("");
        writer.Write(0);
        writer.Write(rows);
        writer.Write(columns);
        // No array elements and no structure members, each of which would otherwise follow its
        // count.
        writer.Write(0);
        writer.Write(0);
    }

    private static void WriteTechnique(BinaryWriter writer, string name)
    {
        // The pass brings no vertex shader, so the one applied before it stays in force.
        // DesktopPainter applies its SpriteEffect first for that reason.
        const int noShader = -1;
        writer.Write(1);
        writer.Write(name);
        writer.Write(0);
        writer.Write(1);
        writer.Write("");
        writer.Write(0);
        writer.Write(noShader);
        writer.Write(0);
        // No blend, depth or rasterizer state is stored, so the pass leaves those the caller has
        // set on the device.
        writer.Write(false);
        writer.Write(false);
        writer.Write(false);
    }
}
