/*
 * Sends EpisodeIntroCompleteEvent when control arrives; the base class does the work.
 */
using Tilewind.Meta.Episodes;

namespace Tilewind.Meta.Scripting.Graphs.Listeners;

public sealed class TriggerIntroCompleteEvent : TriggerEventActionNode<EpisodeIntroCompleteEvent>;
