using Tilewind.App.Constants;
using Tilewind.Content;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Ui.Screens;

namespace Tilewind.Services.DeepLinks;

/// <summary>Limits what a link can do. Anybody can write a link, so its contents are outside input.</summary>
internal static class LinkInput
{
    private const string Ellipsis = "…";

    /// <summary>False for the actions that pay, and for a switch to the level screen, which would have no level.</summary>
    public static bool MayRun(ISimpleAction? action, IReadOnlyDictionary<string, string> parameters) =>
        action is not (IAMReward or IAMRewardViaPopup)
        && ShowScreenAction.GetScreenByString(parameters.Find(DeepLinkKeys.Screen)) != ScreenType.LevelScreen;

    /// <summary>Returns the text as one line of at most that many letters. Markup is left for the view to escape.</summary>
    public static string Cut(string? text, int longest)
    {
        string line = string.Concat((text ?? "").Select(static letter => char.IsControl(letter) ? ' ' : letter)).Trim();
        if (line.Length <= longest)
            return line;

        int end = longest - Ellipsis.Length;
        return line[..(char.IsLowSurrogate(line[end]) ? end - 1 : end)] + Ellipsis;
    }

    /// <summary>Returns the avatar if it is built in or lies on one of our picture servers, and the default otherwise.</summary>
    public static string TrustedAvatar(string? avatar)
    {
        ServiceSettings settings = ServiceSettings.Current;
        bool isTrusted = GenericResourceProvider.IsDefaultAvatar(avatar)
            || LiesOn(avatar, settings.PictureServer)
            || LiesOn(avatar, settings.SocialPictureServer);
        return isTrusted ? avatar! : GenericResourceProvider.DefaultAutoAvatar;
    }

    private static bool LiesOn(string? picture, string server) =>
        Uri.TryCreate(server, UriKind.Absolute, out Uri? root)
        && Uri.TryCreate(picture, UriKind.Absolute, out Uri? address)
        && root.IsBaseOf(address);
}
