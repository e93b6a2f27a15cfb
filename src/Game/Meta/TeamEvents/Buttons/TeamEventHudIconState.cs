/*
 * Names the states by which TeamEventHud chooses its countdown or text.
 */
namespace Tilewind.Meta.TeamEvents.Buttons;

public enum TeamEventHudIconState
{
    ReadyToJoin = 0,
    Playing = 1,
    Finished = 2,
    Completed = 3,
}
