/*
 * Shows messages in a ring of slots. Each ShowMessage sends the previous bubble out, fills the
 * next slot and moves the character into that slot's container. The running _messageCount picks
 * both the slot and the sound. There has to be at least one slot, since the index is a remainder
 * by their count.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;

namespace Tilewind.Meta.Narrative;

/// <summary>A simpler form of <see cref="CustomMessageManager"/>: plain texts, which take their slots in turn.</summary>
public sealed class MessageManager(IReadOnlyList<MessageSlot> slots)
{
    /// <summary>The first messages bring the two speakers in.</summary>
    private const int Entrances = 2;

    private int _messageCount;

    public void ShowMessage(string text, SceneObject character, string? animationName)
    {
        // With two slots and a count of 3, slot (3 - 1) % 2 = 0 leaves and slot 3 % 2 = 1 is
        // filled.
        if (_messageCount > 0)
            slots[(_messageCount - 1) % slots.Count].Bubble.SetTrigger("Outro");

        MessageSlot slot = slots[_messageCount % slots.Count];
        slot.Text.Text = text;
        slot.Bubble.SceneObject.SetActive(true);
        slot.Bubble.SetTrigger("ShowMessage");
        PlaceCharacter(slot, character);
        if (!string.IsNullOrEmpty(animationName))
            Animate(slot, character, animationName);

        // The count rises after the comparison, so counts 0 and 1 get the sound with the
        // character.
        AudioProxy.PlaySound(_messageCount++ < Entrances ? NarrativeSounds.BubbleWithCharacter : NarrativeSounds.Bubble);
    }

    private static void PlaceCharacter(MessageSlot slot, SceneObject character)
    {
        UiRect container = slot.CharacterContainer;
        // Copied to an array first, because SetParent changes the children during the loop.
        foreach (Transform other in container.Children.Where(child => child != character.Transform).ToArray())
        {
            other.SceneObject.SetActive(false);
            other.SetParent(container.Parent, keepWorldPlace: false);
        }

        character.Transform.SetParent(container, keepWorldPlace: false);
        (character.Transform.LocalPosition, character.Transform.LocalScale) = (Vector3.Zero, new Vector3(slot.CharacterScale));
        // An earlier message may have switched this character off when another took its container.
        character.SetActive(true);
        container.SceneObject.SetActive(true);
    }

    /// <summary>Starts the clip and lifts the bubble to the top of the figure.</summary>
    private static void Animate(MessageSlot slot, SceneObject character, string animationName)
    {
        SkeletonView? figure = character.GetInChildren<SkeletonView>();
        figure?.Play(animationName, loops: true);
        // Without a skeleton the height is 0, and the bubble rests at the container's own height.
        // A figure of 400 at scale 0.8 lifts it by 320.
        float height = (figure?.Rect.SizeDelta.Y ?? 0) * slot.CharacterScale;
        var bubble = (UiRect)slot.Bubble.Transform;
        bubble.AnchoredPosition = bubble.AnchoredPosition with { Y = height + slot.CharacterContainer.AnchoredPosition.Y };
    }
}
