/*
 * Carries a read-only stage number as a request to the assist.
 */
namespace Tilewind.Match3.Assist;

public sealed class AssistInputSpecialLuckDefine(int stage) : AssistInputBase
{
    public int Stage { get; } = stage;
}
