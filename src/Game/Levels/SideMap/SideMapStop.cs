using System.Globalization;
using Tilewind.Core.Components;

namespace Tilewind.Levels.SideMap;

/// <summary>One round on the map of an event.</summary>
public sealed class SideMapStop : QzvComponent
{
    [Authored]
    internal UiText _number = null!;

    [Authored]
    internal SceneObject _wonMark = null!;

    /// <summary>Shows where the player is.</summary>
    [Authored]
    internal SceneObject _currentMark = null!;

    [Authored]
    internal SceneObject _aheadCover = null!;

    /// <param name="round">Counted from 0.</param>
    /// <param name="currentRound">The one that is played next.</param>
    public void Show(int round, int currentRound)
    {
        _number.Text = (round + 1).ToString(CultureInfo.InvariantCulture);
        _wonMark.SetActive(round < currentRound);
        _currentMark.SetActive(round == currentRound);
        _aheadCover.SetActive(round > currentRound);
    }
}
