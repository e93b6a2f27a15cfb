using System.Globalization;
using Engine.Storage;
using Tilewind.App.Constants;

namespace Tilewind.Core.Connectivity;

/// <summary>The address that tells whether the internet is there; a setting, because not every one works everywhere.</summary>
internal static class ConnectivityAddress
{
    private const string DefaultSetting = "Connectivity/URL";

    private static readonly string[] s_languagesWithOwnAddress = ["fa", "zh"];

    public static string Current => For(CultureInfo.InstalledUICulture);

    /// <summary>Empty when none is set.</summary>
    public static string For(CultureInfo culture)
    {
        string shared = Preferences.GetString(DefaultSetting, ServiceSettings.Current.ConnectivityUrl);
        string? language = Array.Find(s_languagesWithOwnAddress, culture.Name.StartsWith);
        return language is null ? shared : Preferences.GetString($"{DefaultSetting}/{language}", shared);
    }
}
