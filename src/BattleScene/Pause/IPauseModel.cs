namespace Viruzurive.BattleScene.Pause;

public interface IPauseModel : IMusicSettingsModel
{
    bool canSurrender { get; }

    /// <summary>Whether the player wants fast turns. The setting is kept when the game restarts.</summary>
    bool fastMove { get; set; }
}
