namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Why a competition's modal opens.</summary>
public enum CompetitionEventOpeningMode
{
    Qualification = 0,
    Intro = 1,
    Promotion = 2,
    Demotion = 3,
    Information = 4,
}
