/*
 * Moves the content of the message list by a fixed distance before each frame and divides the
 * whole time by the number of frames. The full chat comes from TeamChatOpening and is built before
 * the clock starts.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.Ui;
using Engine.Ui.Controls;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Social.Chatting;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The mean frame while a chat of 250 messages scrolls from its top.</summary>
public sealed class TeamChatScrolling : IBenchmark
{
    private const float UnitsPerFrame = 80;

    public string Name => "team-chat-scroll-frame-ms";

    public double Measure(bool isShort)
    {
        using Journey journey = TeamChatOpening.StartInFullChat();
        UiRect content = journey.WaitFor<MessageList>().SceneObject.Get<UiScrollView>()!.Content!;
        int frames = isShort ? 10 : 500;
        long start = Stopwatch.GetTimestamp();
        for (int frame = 0; frame < frames; frame++)
        {
            // The position follows from the frame number instead of adding up: frame 0 stands at 0
            // and frame 499 at 39,920 units.
            content.AnchoredPosition = new Vector2(0, frame * UnitsPerFrame);
            journey.Stage.Step();
        }

        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;
    }
}
