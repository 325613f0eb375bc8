/*
 * Names the call that ClipLayer makes on its animator once elapsed time reaches At.
 */
namespace Viruzurive.Engine.Clips;

internal readonly record struct ClipMark(float At, string Operation, string Text);
