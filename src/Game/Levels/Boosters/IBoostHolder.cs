using Tilewind.Match3.Model;

namespace Tilewind.Levels.Boosters;

/// <summary>The button of one booster.</summary>
public partial interface IBoostHolder
{
    BoosterItem BoosterItem { get; }

    /// <summary>Lets the button up after its booster was used.</summary>
    void Finish();
}
