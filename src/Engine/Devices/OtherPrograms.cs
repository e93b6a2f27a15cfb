using Engine.Loop;
using Engine.Ui;

namespace Engine.Devices;

/// <summary>Opens web pages in the browser, and shares texts with other programs.</summary>
public static class OtherPrograms
{
    private static readonly ProcessValue<Action<Uri>?> s_browser = new(null);
    private static readonly ProcessValue<Listeners<string>> s_opened =
        ProcessValue<Listeners<string>>.MadeBy(static () => new Listeners<string>());

    /// <summary>Raised with every address that was opened.</summary>
    public static Listeners<string> Opened => s_opened.Value;

    /// <summary>The host says here how a page is opened.</summary>
    public static void Connect(Action<Uri> browser) => s_browser.Value = browser;

    /// <summary>Opens a web page or a mail address. Other schemes could start programs, so they are refused.</summary>
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? page) || page.Scheme is not ("http" or "https" or "mailto"))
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
}
