namespace Tilewind.Formats.Tests.Messages;

/// <summary>Bytes as tests write them: "0A 02 08 01".</summary>
internal static class Hex
{
    public static string Of(byte[] bytes) => string.Join(' ', bytes.Select(value => value.ToString("X2")));

    public static byte[] Parse(string text) => Convert.FromHexString(text.Replace(" ", ""));
}
