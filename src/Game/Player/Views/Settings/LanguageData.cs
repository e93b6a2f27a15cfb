using Tilewind.App.Languages;

namespace Tilewind.Player.Views.Settings;

/// <summary>A language that the game offers, with its flag.</summary>
[AuthoredRecord]
public sealed class LanguageData
{
    [field: Authored]
    public Sprite? FlagSprite { get; set; }

    [field: Authored]
    public SystemLanguage Language { get; set; }
}
