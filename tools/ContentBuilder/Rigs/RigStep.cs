/*
 * Checks each rig file by parsing it and looking up its picture names in the atlas indexes, then
 * writes the bytes unchanged to the assets. A mistake in one rig does not stop the others: Run
 * collects them and throws them together at the end, by which time the rigs without mistakes have
 * been written.
 */
using Engine.Clips;
using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Rigs;

/// <summary>Checks that figures are well formed and that their pictures exist, and passes them on.</summary>
public sealed class RigStep(IReadOnlyCollection<string> rigs, IReadOnlyCollection<string> atlasIndexes) : BuildStep
{
    public override string Name => "rigs";

    /// <summary>
    /// The indexes count as inputs because a changed set of pictures can make an unchanged rig
    /// wrong.
    /// </summary>
    public override IReadOnlyCollection<string> Inputs => [.. rigs, .. atlasIndexes];

    public override void Run(StepOutput output)
    {
        var pictures = atlasIndexes
            .SelectMany(index => AtlasIndex.Read(File.ReadAllText(index)).Pictures.Keys)
            .ToHashSet(StringComparer.OrdinalIgnoreCase);
        var mistakes = new List<ContentException>();

        foreach (var file in rigs)
        {
            byte[] json = File.ReadAllBytes(file);
            try
            {
                CheckPictures(RigReader.Read(json, file), pictures, file);
                output.Write(ContentFolders.Assets + ContentPaths.Rig(Path.GetFileNameWithoutExtension(file)), json);
            }
            catch (RigFormatException mistake)
            {
                // Relies on the message starting with the file name and two more characters; they
                // are cut off because ContentException is given the file separately.
                mistakes.Add(Locate(file, mistake.Place, mistake.Message[(file.Length + 2)..]));
            }
            catch (ContentException mistake)
            {
                mistakes.Add(mistake);
            }
        }

        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    private static void CheckPictures(Rig rig, HashSet<string> pictures, string file)
    {
        // An empty picture name passes as no picture. The first missing one ends the check of this
        // rig.
        var used = rig.Parts.Select(part => part.Picture).Concat(rig.Skins.SelectMany(skin => skin.Pictures.Values));
        foreach (var picture in used)
        {
            if (picture.Length > 0 && !pictures.Contains(picture))
                throw Locate(file, $"'{picture}'", $"there is no picture '{picture}'");
        }
    }

    /// <summary>Finds the line of a place such as "clip 'Hop'" or "line 3".</summary>
    private static ContentException Locate(string file, string place, string message)
    {
        if (place.StartsWith("line ", StringComparison.Ordinal) && int.TryParse(place[5..], out int known))
            return new ContentException(file, message, known);

        string name = place.Split('\'') is [_, var quoted, ..] ? $"\"{quoted}\"" : place;
        int line = Array.FindIndex(File.ReadAllLines(file), text => text.Contains(name)) + 1;
        return new ContentException(file, message, Math.Max(1, line));
    }
}
