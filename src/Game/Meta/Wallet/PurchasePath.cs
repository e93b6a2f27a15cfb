namespace Tilewind.Meta.Wallet;

/// <summary>The screens and buttons that led the player to a purchase, for analytics.</summary>
public static class PurchasePath
{
    private static readonly ProcessValue<IReadOnlyList<string>> s_path = new([]);

    public static IReadOnlyList<string> Path => s_path.Value;

    public static void Start(string step) => s_path.Value = [step];

    public static void Append(string step) => s_path.Value = [.. s_path.Value, step];

    public static void Reset() => s_path.Value = [];

    public static string GetPath() => $"[{string.Join(',', s_path.Value)}]";
}
