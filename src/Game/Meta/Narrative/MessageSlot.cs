using Engine.Clips;

namespace Tilewind.Meta.Narrative;

/// <summary>One place of a <see cref="MessageManager"/>: a bubble, and below it the container of its speaker.</summary>
/// <remarks>The bubble's animator has the triggers "ShowMessage" and "Outro".</remarks>
public sealed record MessageSlot(UiText Text, Animator Bubble, UiRect CharacterContainer, float CharacterScale);
