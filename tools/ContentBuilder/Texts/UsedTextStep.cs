using System.Reflection;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Texts;

/// <summary>Refuses a game that asks for texts which nobody wrote.</summary>
public sealed class UsedTextStep(string english) : BuildStep
{
    private static readonly string s_game = Assembly.Load("Game").Location;

    public override string Name => "used-texts";

    public override IReadOnlyCollection<string> Inputs => [english, s_game];

    public override void Run(StepOutput output)
    {
        SortedDictionary<string, string> texts = TextTable.Read(english).Texts;
        SortedSet<string> missing = new(UsedTexts.InTemplates().Concat(UsedTexts.InCode(s_game)), StringComparer.Ordinal);
        missing.ExceptWith(texts.Keys);
        if (missing.Count > 0)
            throw new ContentException(english, "The game asks for texts that are missing: " + string.Join(", ", missing));
    }
}
