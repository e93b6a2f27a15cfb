/*
 * Reads a recipe, checks its layers, and renders one wave file for each sound it names. Check has
 * to come before Synthesizer.Render, which divides by several of the values and takes the note for
 * granted.
 */
using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Sounds;

/// <summary>Plays one recipe into files.</summary>
/// <param name="file">The recipe.</param>
/// <param name="folder">Its folder, relative to that of all sounds.</param>
public sealed class SoundStep(string file, string folder) : BuildStep
{
    private readonly string _name = Path.GetFileNameWithoutExtension(file);

    /// <summary>Voices and the sounds of the board lie in folders of their own, below that of the sounds.</summary>
    private readonly string _folder = folder is "." ? "" : folder.Replace('\\', '/') + "/";

    /// <summary>
    /// The folder is part of the name, so that recipes of the same name in different folders stay
    /// apart: "hop" in "voices" gives "sound-voices-hop".
    /// </summary>
    public override string Name => "sound-" + _folder.Replace('/', '-') + _name;

    public override IReadOnlyCollection<string> Inputs => [file];

    public override void Run(StepOutput output)
    {
        var recipe = ContentJson.Read<SoundRecipe>(file);
        Check(file, recipe.Layers);

        // Without named sounds the recipe makes one, unshifted and named like its file.
        var sounds = recipe.Sounds.Count > 0 ? recipe.Sounds : new() { [_name] = 0 };
        foreach (var (name, semitones) in sounds)
        {
            float[] samples = Synthesizer.Render(recipe, semitones);
            output.Write(ContentFolders.Assets + ContentPaths.Sound(_folder + name), WaveFile.Write(samples));
        }
    }

    internal static void Check(string file, IReadOnlyList<SoundLayer> layers)
    {
        if (layers.Count == 0)
            throw new ContentException(file, "A sound needs a layer");

        for (int i = 0; i < layers.Count; i++)
        {
            var layer = layers[i];
            // Noise is checked too, and passes without a note because the default is a valid one.
            if (Notes.Frequency(layer.Note) == null)
                throw new ContentException(file, $"Layer {i + 1}: there is no note {layer.Note}");
            // Attack and decay are divisors in the envelope, so zero is refused; hold may be zero.
            if (layer.At < 0 || layer.Attack <= 0 || layer.Hold < 0 || layer.Decay <= 0)
                throw new ContentException(file, $"Layer {i + 1}: attack and decay take time, and nothing starts before 0");
            // The filter divides by the first limit and raises the ratio of the two to a power,
            // which needs both above 0.
            if (layer.LowPass.Concat(layer.HighPass).Any(limit => limit <= 0))
                throw new ContentException(file, $"Layer {i + 1}: the limits of a filter lie above 0");
        }
    }
}
