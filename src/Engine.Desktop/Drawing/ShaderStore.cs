/*
 * Puts shader text together from embedded sources and keeps each built variant for reuse. Find
 * looks a variant up and calls Build when it is new; Build reads the source, separates its
 * parameters from its code, and adds a way to read the texture and a main function with the masks.
 * The source has to define shade, which main calls, and can itself call pixel. Disposing the store
 * disposes its shaders.
 */
using System.Text;
using Engine.Loop;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Builds shaders when they are first drawn with: one for each effect, kind of picture and number of masks around it.
/// </summary>
internal sealed class ShaderStore(GraphicsDevice device) : IDisposable
{
    public const string Plain = "plain";

    public const string Grey = "grey";

    private const string ColorFunction = "vec4 pixel(vec2 uv) { return texture2D(ps_s0, uv); }\n";

    /// <summary>A page of letters has one channel, and stands for white that is as opaque as it says.</summary>
    private const string LetterFunction = "vec4 pixel(vec2 uv) { return texture2D(ps_s0, uv).rrrr; }\n";

    /// <summary>
    /// Measures the signed distance to a rounded rectangle, negative inside. With half size 10 by 5
    /// and radius 2, the point (9, 0) gives q = (1, -3) and a distance of -1. A softness of 4 makes
    /// that 0.25; without softness the edge fades over one pixel.
    /// </summary>
    private const string MaskFunction = """
        float inside(vec4 turn, vec4 area, vec4 edge) {
          vec2 p = vec2(dot(gl_FragCoord.xy, turn.xz), dot(gl_FragCoord.xy, turn.yw)) + area.xy;
          vec2 q = abs(p) - area.zw + edge.x;
          float away = length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - edge.x;
          return edge.y > 0.0 ? clamp(-away / edge.y, 0.0, 1.0) : clamp(0.5 - away / edge.z, 0.0, 1.0);
        }

        """;

    private readonly Dictionary<(string Name, bool ForLetters, int Masks), Shader> _shaders = [];

    public static string MaskParameter(int index) => "mask" + index;

    public Shader Find(string name, bool forLetters, int masks)
    {
        if (!_shaders.TryGetValue((name, forLetters, masks), out Shader? shader))
            _shaders[(name, forLetters, masks)] = shader = Build(name, forLetters, masks);

        return shader;
    }

    public void Dispose()
    {
        // A missing effect shares the plain shader under its own key, so without Distinct that one
        // would be disposed twice.
        foreach (Shader shader in _shaders.Values.Distinct())
            shader.Dispose();
    }

    private Shader Build(string name, bool forLetters, int masks)
    {
        if (ReadSource(name) is not { } source)
        {
            EngineLog.Warning($"There is no effect '{name}': pictures are drawn plain");
            // Find stores the result under the missing name too, so the warning comes once for
            // each variant and not on every draw.
            return Find(Plain, forLetters, masks);
        }

        const string declaration = "uniform vec4 ";
        var body = new StringBuilder(forLetters ? LetterFunction : ColorFunction);
        var own = new List<string>();
        foreach (string line in source.Split('\n'))
        {
            // Declarations are taken out of the code and handed over as names: "uniform vec4
            // glow;" becomes "glow". Only lines that begin exactly like this count; an indented
            // one stays in the code.
            if (line.StartsWith(declaration, StringComparison.Ordinal))
                own.Add(line[declaration.Length..].Trim().TrimEnd(';'));
            else
                body.Append(line).Append('\n');
        }

        var all = new List<string>(own);
        for (int i = 0; i < masks * Shader.ParametersPerMask; i++)
            all.Add(MaskParameter(i));

        WriteMain(body, masks);
        string variant = $"{name}{(forLetters ? "-letters" : "")}{masks}";
        return new Shader(GlslEffect.Create(device, variant, body.ToString(), all), own, masks);
    }

    private static void WriteMain(StringBuilder body, int masks)
    {
        if (masks > 0)
            body.Append(MaskFunction);

        body.Append("void main() {\n  vec4 color = shade(vTexCoord0.xy, vFrontColor);\n");
        for (int i = 0; i < masks; i++)
        {
            // The second mask reads mask3, mask4 and mask5, the same numbering by which Shader
            // looks its parameters up.
            int first = i * Shader.ParametersPerMask;
            body.Append($"  color *= inside({MaskParameter(first)}, {MaskParameter(first + 1)}, {MaskParameter(first + 2)});\n");
        }

        body.Append("  gl_FragColor = color;\n}\n");
    }

    private static string? ReadSource(string name)
    {
        using Stream? file = typeof(ShaderStore).Assembly.GetManifestResourceStream(name);
        if (file is null)
            return null;

        using var reader = new StreamReader(file);
        return reader.ReadToEnd();
    }
}
