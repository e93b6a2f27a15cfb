using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Sounds;

/// <summary>Plays one recipe into files.</summary>
public sealed class SoundStep(string file) : BuildStep
{
    private readonly string _name = Path.GetFileNameWithoutExtension(file);

    /// <summary>Music and voices lie in folders of their own, below that of the sounds.</summary>
    private readonly string _folder =
        Path.GetFileName(Path.GetDirectoryName(file)) is { } folder and not SoundSteps.Folder ? folder + "/" : "";

    public override string Name => "sound-" + _folder.Replace('/', '-') + _name;

    public override IReadOnlyCollection<string> Inputs => [file];

    public override void Run(StepOutput output)
    {
        var recipe = ContentJson.Read<SoundRecipe>(file);
        Check(recipe);

        var sounds = recipe.Sounds.Count > 0 ? recipe.Sounds : new() { [_name] = 0 };
        foreach (var (name, semitones) in sounds)
        {
            float[] samples = Synthesizer.Render(recipe, semitones);
            output.Write(ContentFolders.Assets + ContentPaths.Sound(_folder + name), WaveFile.Write(samples));
        }
    }

    private void Check(SoundRecipe recipe)
    {
        if (recipe.Layers.Count == 0)
            throw new ContentException(file, "A sound needs a layer");

        for (int i = 0; i < recipe.Layers.Count; i++)
        {
            var layer = recipe.Layers[i];
            if (Notes.Frequency(layer.Note) == null)
                throw new ContentException(file, $"Layer {i + 1}: there is no note {layer.Note}");
            if (layer.At < 0 || layer.Attack <= 0 || layer.Hold < 0 || layer.Decay <= 0)
                throw new ContentException(file, $"Layer {i + 1}: attack and decay take time, and nothing starts before 0");
            if (layer.LowPass.Concat(layer.HighPass).Any(limit => limit <= 0))
                throw new ContentException(file, $"Layer {i + 1}: the limits of a filter lie above 0");
        }
    }
}
