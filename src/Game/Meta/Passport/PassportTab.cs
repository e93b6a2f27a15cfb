namespace Tilewind.Meta.Passport;

/// <summary>The pages of the passport.</summary>
public enum PassportTab
{
    Info = 0,
    Achievements = 1,
}
