using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

public interface IStartLevelAdRewardViewPresenter : IModalsViewPresenter
{
    /// <param name="uid">The booster that was won.</param>
    /// <param name="count">How many of them.</param>
    /// <param name="stage">Gives the colours.</param>
    void Setup(string uid, int count, Stage stage, Action onPlayButtonClick);
}
