namespace Tilewind.Services.HelpDesk.Views;

/// <summary>One article of the help centre.</summary>
/// <param name="Name">Names its row, and is part of its two text ids.</param>
/// <param name="Picture">The sprite that illustrates it.</param>
internal sealed record HelpArticle(string Name, string Picture)
{
    public static IReadOnlyList<HelpArticle> All { get; } =
    [
        new("Levels", "pinwheel"),
        new("Lives", "life"),
        new("Boosters", "booster-shovel"),
        new("Stars", "star"),
        new("Coins", "coins"),
        new("Events", "trophy"),
        new("Teams", "team"),
        new("Gifts", "gift"),
        new("Saving", "passport"),
        new("Pretended", "info"),
    ];

    public string TitleId => $"HELP_{Name.ToUpperInvariant()}_TITLE";

    public string TextId => $"HELP_{Name.ToUpperInvariant()}_TEXT";
}
