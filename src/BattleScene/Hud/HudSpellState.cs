namespace Viruzurive.BattleScene.Hud;

/// <summary>The states of a spell's button, and the transitions between them.</summary>
public enum HudSpellState
{
    DEFAULT = 0,
    READY = 1,
    CHOSEN = 2,
    NOT_ENOUGH_RESOURCES = 3,
    READY_TO_DEFAULT = 4,
    DEFAULT_TO_READY = 5,
    ACTIVATION_TO_DEFAULT = 6,
    ACTIVATION_TO_READY = 7,
    READY_TO_CHOSEN = 8,
    CHOSEN_TO_READY = 9,
}
