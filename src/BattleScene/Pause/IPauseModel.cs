namespace Viruzurive.BattleScene.Pause;

public interface IPauseModel : IMusicSettingsModel
{
    bool canSurrender { get; }

    /// <summary>Fighters glide to their cells. It is remembered over restarts.</summary>
    bool fastMove { get; set; }
}
