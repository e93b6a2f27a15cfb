using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Tilewind.App.Logging;
using Tilewind.Backend.Chat;
using Tilewind.Core;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>Reads what others have sent without trusting it.</summary>
public static class ChatTexts
{
    private const string MissingName = "Missing Name";
    private const string LinkColor = "#1A84CF";

    private static readonly Regex s_urlRegex = new(
        @"([a-z]+://)?[\w\-]+(\.[\w\-]+)+([\w\-.,@?^=%&;:/~+#]*[\w\-@?^=%&;/~+#])?",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant | RegexOptions.NonBacktracking);

    /// <summary>An additional property as text; empty when it is missing.</summary>
    public static string Property(this ChatMessage message, string key) =>
        Convert.ToString(message.AdditionalProperties?.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";

    public static bool HasProperty(this ChatMessage message, string key) =>
        message.AdditionalProperties?.GetValueOrDefault(key) is not null;

    public static string SenderName(this ChatMessage message) =>
        message.Sender?.Name is { Length: > 0 } name ? name : MissingName;

    /// <summary>Escapes a text and marks its web links. A link's id is its index in <paramref name="links"/>.</summary>
    public static string ToRichText(string text, out List<Uri> links)
    {
        links = [];
        var rich = new StringBuilder();
        int done = 0;
        foreach (Match match in text.Contains('.') ? s_urlRegex.Matches(text) : Enumerable.Empty<Match>())
        {
            if (ToWebAddress(match.Groups[1].Success ? match.Value : "http://" + match.Value) is not { } link)
                continue;

            rich.Append(RichText.Escape(text[done..match.Index]));
            rich.Append(CultureInfo.InvariantCulture, $"<color={LinkColor}><link={links.Count}>{match.Value}</link></color>");
            links.Add(link);
            done = match.Index + match.Length;
        }

        return rich.Append(RichText.Escape(text[done..])).ToString();
    }

    /// <summary>Null for anything but an http or https address without a user name, which could disguise its host.</summary>
    public static Uri? ToWebAddress(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && uri is { Scheme: "http" or "https", UserInfo: "" } ? uri : null;

    /// <summary>The translation into a language; null when there is none, or when it says nothing new.</summary>
    public static string? TranslationInto(this ChatMessage message, string language) =>
        message.I18n is { Count: > 2 } map
        && map.TryGetValue("language", out string? source)
        && map.ContainsKey(source)
        && source != language
        && map.GetValueOrDefault(language + "_text")?.Trim() is { } translation
        && !translation.Equals(message.Text?.Trim(), StringComparison.OrdinalIgnoreCase)
            ? translation
            : null;

    /// <summary>How long ago a message was sent. Empty for one that the device's clock puts in the future.</summary>
    public static string AgeOf(ChatMessage message, ILocalizationManager localization)
    {
        long now = Util.UnixUtcTimestamp();
        if (message.CreatedAt > now)
        {
            QzvDebug.LogWarning(
                LogCat.Social, $"Couldn't define time: currentDateTimeOffset = {now} , Message.CreatedAt = {message.CreatedAt}");
            return "";
        }

        return TimeSpan.FromSeconds(now - Math.Max(message.CreatedAt, 0)).ToLocalizedAge(localization);
    }
}
