namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

/// <summary>The layout of the modal that introduces a competition.</summary>
public enum CompetitionEventViewMode
{
    League = 0,
    Qualification = 1,
}
