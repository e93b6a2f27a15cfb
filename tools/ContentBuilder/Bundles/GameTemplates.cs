using System.Reflection;
using Engine.Content;
using Engine.Templating;

namespace Tilewind.ContentBuilder.Bundles;

/// <summary>Lists the templates and settings objects that the game's code builds. Bundles offer them like files.</summary>
public static class GameTemplates
{
    /// <summary>The paths under which <c>bundles.json</c> shares them out, in ordinal order.</summary>
    public static IReadOnlyList<string> FindPaths()
    {
        // Builders are known once their assembly is loaded, and no type of the game is used here.
        Assembly.Load("Game");
        return Templates.Names.Concat(DataAssets.Names)
            .Distinct(StringComparer.OrdinalIgnoreCase)
            .Order(StringComparer.Ordinal)
            .Select(ContentPaths.Template)
            .ToList();
    }
}
