using Tilewind.Match3.Model;

namespace Tilewind.Meta.GameEvents;

/// <summary>Collects the score of royale events while a level is played.</summary>
public partial interface IRoyaleEventMatch3Manager
{
    /// <summary>Makes ready for a level that starts.</summary>
    void Setup(ILevel level);
}
