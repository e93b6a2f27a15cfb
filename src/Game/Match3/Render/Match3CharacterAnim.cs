namespace Tilewind.Match3.Render;

/// <summary>The animations of the character above the board, by their names.</summary>
public enum Match3CharacterAnim
{
    Idle = 0,
    Intro = 1,
    Celebration = 2,
    Celebration_BonusTime = 3,
    RainIntro = 4,
    RainIdle = 5,
    RainOutro = 6,
    Celebration_02 = 7,
    Celebration_03 = 8,
    Celebration_04 = 9,
    Celebration_05 = 10,
    Celebration_06 = 11,
    Celebration_07 = 12,
    Celebration_08 = 13,
    Celebration_WinScreen = 14,
}
