namespace Tilewind.Meta.Wallet;

/// <summary>The screens and buttons by which the player came to a purchase, for the reports about it.</summary>
public static class PurchasePath
{
    private static readonly ProcessValue<IReadOnlyList<string>> _path = new([]);

    public static IReadOnlyList<string> Path => _path.Value;

    public static void Start(string step) => _path.Value = [step];

    public static void Append(string step) => _path.Value = [.. _path.Value, step];

    public static void Reset() => _path.Value = [];

    public static string GetPath() => $"[{string.Join(',', _path.Value)}]";
}
