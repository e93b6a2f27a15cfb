using System.Numerics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Completion;

public interface ISnapshotTaskModalViewPresenter : IModalsViewPresenter
{
    event Action? OnSceneCaptured;

    /// <summary>Raised once the photograph is flying towards the postcard button.</summary>
    event Action? PhotoStartsFlying;

    event Action? OnPhotoImpact;

    /// <summary>The effect of the impact has ended.</summary>
    event Action? PhotoFinishFlying;

    /// <summary>The world position that the photograph flies to.</summary>
    Vector2 PostcardPosition { get; set; }

    void Setup(Sprite? snapshot);

    void SetCaption(string textId);
}
