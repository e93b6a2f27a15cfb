/*
 * Collects the ids that templates and the compiled game ask for, takes away those that the English
 * files give, and fails with a sorted list of the rest.
 */
using System.Reflection;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Texts;

/// <summary>Refuses calls and templates that name texts which do not exist.</summary>
public sealed class UsedTextStep(IReadOnlyList<string> englishFiles) : BuildStep
{
    private static readonly string s_game = Assembly.Load("Game").Location;

    public override string Name => "used-texts";

    public override IReadOnlyCollection<string> Inputs => [.. englishFiles, s_game];

    public override void Run(StepOutput output)
    {
        // English is enough here, because TextTable.FillFrom gives its texts to the other
        // languages and refuses ids that it lacks.
        SortedDictionary<string, string> texts = TextTable.Join(englishFiles).Texts;
        SortedSet<string> missing = new(UsedTexts.InTemplates().Concat(UsedTexts.InCode(s_game)), StringComparer.Ordinal);
        missing.ExceptWith(texts.Keys);
        if (missing.Count > 0)
            throw new ContentException(
                englishFiles[0], "The game asks for texts that are missing: " + string.Join(", ", missing));
    }
}
