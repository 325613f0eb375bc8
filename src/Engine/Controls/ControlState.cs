/*
 * Ranks nowhere by number: Control.state tests Off first, then Pressed, then Over.
 */
namespace Viruzurive.Engine.Controls;

public enum ControlState
{
    Normal,
    Over,
    Pressed,
    Off,
}
