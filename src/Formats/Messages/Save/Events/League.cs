namespace Tilewind.Formats.Messages.Save.Events;

/// <summary>League of a competition, the lowest first.</summary>
public enum League
{
    Silver = 0,
    Golden = 1,
    Fire = 2,
}
