namespace Viruzurive.BattleScene.Controls;

/// <summary>A command that a developer gives to the running battle.</summary>
public sealed record ControlUserEvent(ControlUserEvent.Type eventType)
{
    public enum Type
    {
        CHEAT_MOVE_UNIT = 0,
    }
}
