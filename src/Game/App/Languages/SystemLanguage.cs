namespace Tilewind.App.Languages;

/// <summary>Languages that a device can be set to, by the numbers under which the player's choice is stored.</summary>
public enum SystemLanguage
{
    None = 0,
    Chinese = 6,
    Dutch = 9,
    English = 10,
    French = 14,
    German = 15,
    Italian = 21,
    Japanese = 22,
    Korean = 23,
    Polish = 27,
    Portuguese = 28,
    Russian = 30,
    Spanish = 34,
    Ukrainian = 38,
    ChineseSimplified = 40,
    ChineseTraditional = 41,
    Unknown = 43,
}
