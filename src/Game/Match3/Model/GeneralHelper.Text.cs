namespace Tilewind.Match3.Model;

public static partial class GeneralHelper
{
    /// <summary>The name of the constant that has the value, or null.</summary>
    public static string? ToString<T>(T value)
        where T : struct, Enum
        => Enum.GetName(value);

    /// <summary>The names of all causes of a hit.</summary>
    public static string ToString(DamageSource value) => value.ToString();

    /// <summary>A log tag in its own colour; other texts come back unchanged.</summary>
    public static string Paint(this string systemTag)
    {
        string? color = systemTag switch
        {
            "[AutoBruteSystem]" => "maroon",
            "[GravitySystem.Swap]" => "#878768ff",
            "[PlaySimulationSystem]" => "yellow",
            "[AssistSystem.UndefinedTiles]" => "teal",
            "[GravitySystem]" => "olive",
            "[RandomSystem]" => "cyan",
            "[SpecialTileSystem]" => "blue",
            "[RestrictSettledTilesSystem]" => "magenta",
            "[RestrictCellsForSpecificSpawnerSystem]" => "green",
            "[GridController]" => "lime",
            _ => null,
        };

        return color is null ? systemTag : Paint(systemTag, color);
    }

    public static string Paint(string text, string colorName) => $"<color={colorName}>{text}</color>";
}
