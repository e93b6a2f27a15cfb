/*
 * Common base that lets different assist requests share one dictionary.
 */
namespace Tilewind.Match3.Assist;

public abstract class AssistInputBase;
