using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Boosters;

/// <summary>Asks the player to use a booster.</summary>
public interface IUserBoostViewPresenter : IModalsViewPresenter
{
    void Setup(string localizedBoosterName, Sprite? boosterSprite, Action useCallback);
}
