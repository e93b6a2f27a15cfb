using Engine.Loop;
using Engine.Ui;

namespace Engine.Devices;

/// <summary>Opens web pages in the browser, and shares texts with other programs.</summary>
public static class OtherPrograms
{
    private const string MailScheme = "mailto";

    /// <summary>Some mail programs attach local files or add receivers if a link says so. A link may only fill these in.</summary>
    private static readonly string[] s_mailFields = ["subject=", "body="];

    private static readonly ProcessValue<Action<Uri>?> s_browser = new(null);
    private static readonly ProcessValue<Listeners<string>> s_opened =
        ProcessValue<Listeners<string>>.MadeBy(static () => new Listeners<string>());

    /// <summary>Raised with every address that was opened.</summary>
    public static Listeners<string> Opened => s_opened.Value;

    /// <summary>The host says here how a page is opened.</summary>
    public static void Connect(Action<Uri> browser) => s_browser.Value = browser;

    /// <summary>
    /// Opens a web page, or a new mail with its receiver, subject and text. Other schemes could start programs, so they are refused.
    /// </summary>
    public static bool Open(string address)
    {
        if (address.StartsWith(MailScheme + ":", StringComparison.OrdinalIgnoreCase))
            address = KeepTextsOfMail(address);

        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? page) || page.Scheme is not ("http" or "https" or MailScheme))
        {
            EngineLog.Warning($"'{address}' is no page that can be opened");
            return false;
        }

        Opened.Raise(address);
        s_browser.Value?.Invoke(page);
        return true;
    }

    /// <summary>Copies title, text and link to the clipboard, because a desktop has no sheet to share with.</summary>
    public static void Share(string title, string text, string link) =>
        Clipboard.Text = string.Join('\n', new[] { title, text, link }.Where(static part => part.Length > 0));

    private static string KeepTextsOfMail(string address)
    {
        string[] parts = address.Split('?', 2);
        IEnumerable<string> texts = parts.Skip(1)
            .SelectMany(static query => query.Split('&'))
            .Where(static field => s_mailFields.Any(known => field.StartsWith(known, StringComparison.OrdinalIgnoreCase)));
        string query = string.Join('&', texts);
        return query.Length > 0 ? $"{parts[0]}?{query}" : parts[0];
    }
}
