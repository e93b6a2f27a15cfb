/*
 * Keeps one tap counter per link, starting at zero and raised by one by its matching method.
 * Nothing here resets or reports the counts; callers can do so through the public properties.
 */
namespace Tilewind.Ui.Widgets.Settings;

/// <summary>Counts the taps on the links of the settings view.</summary>
public sealed class SettingsViewTracker
{
    public int TapOnJoinCommunity { get; set; }

    public int TapOnHelp { get; set; }

    public int TapOnFBIcon { get; set; }

    public int TapOnFBGroupIcon { get; set; }

    public int TapOnInstaIcon { get; set; }

    public int TapOnFAQ { get; set; }

    public void JoinCommunityTapped() => TapOnJoinCommunity++;

    public void HelpTapped() => TapOnHelp++;

    public void FBIconTapped() => TapOnFBIcon++;

    public void FBGroupIconTapped() => TapOnFBGroupIcon++;

    public void InstaIconTapped() => TapOnInstaIcon++;

    public void FAQTapped() => TapOnFAQ++;
}
