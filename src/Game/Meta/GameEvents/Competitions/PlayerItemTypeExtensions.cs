namespace Tilewind.Meta.GameEvents.Competitions;

public static class PlayerItemTypeExtensions
{
    /// <summary>Returns the text id of the line under an own row, or an empty string.</summary>
    public static string GetAdditionalText(this PlayerItemType type) => type switch
    {
        PlayerItemType.OwnSubmitted => "SUBMITTED_ADD_TEXT_LOC",
        PlayerItemType.OwnUnsubmitted => "UNSUBMITTED_ADD_TEXT_LOC",
        _ => "",
    };
}
