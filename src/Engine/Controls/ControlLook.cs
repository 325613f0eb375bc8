/*
 * Holds the sprites from which Control.ShowState picks one for its image.
 */
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Controls;

/// <summary>A control's picture in each of its states.</summary>
public sealed record ControlLook(Sprite Normal, Sprite Over, Sprite Pressed, Sprite Off)
{
    /// <summary>
    /// Normal shares the last arm with undefined values, so an unknown state shows Normal instead
    /// of throwing.
    /// </summary>
    public Sprite For(ControlState state) =>
        state switch
        {
            ControlState.Over => Over,
            ControlState.Pressed => Pressed,
            ControlState.Off => Off,
            _ => Normal,
        };
}
