/*
 * Defines the target of the gestures that InputManager forwards to its current processor, one
 * method for each kind, plus LockInput and UnlockInput, which its Lock and Unlock pass on without
 * touching the global locks.
 */
namespace Tilewind.Ui.Inputs;

/// <summary>Receives the player's gestures.</summary>
public interface IInputProcessor
{
    void OnDrag(GestureEvent gesture);

    void OnDragStart(GestureEvent gesture);

    void OnDragEnd(GestureEvent gesture);

    /// <summary>Called every frame while the finger is down.</summary>
    void OnTouchDown(GestureEvent gesture);

    void OnTouchUp(GestureEvent gesture);

    void OnTouchStart(GestureEvent gesture);

    void OnSimpleTap(GestureEvent gesture);

    void OnLongTapStart(GestureEvent gesture);

    void OnLongTapEnd(GestureEvent gesture);

    void OnPinch(GestureEvent gesture);

    void OnPinchEnd(GestureEvent gesture);

    void LockInput();

    void UnlockInput();
}
