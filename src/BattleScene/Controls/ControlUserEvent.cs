namespace Viruzurive.BattleScene.Controls;

/// <summary>Something that a developer asks of the battle.</summary>
public sealed record ControlUserEvent(ControlUserEvent.Type eventType)
{
    public enum Type
    {
        CHEAT_MOVE_UNIT = 0,
    }
}
