/*
 * Gives the pause window its settings. The fast-turns switches are read from and written to the
 * preferences at each access, so no copy can go stale, and the right to surrender is asked of the
 * current battle.
 */
using Viruzurive.Common.Stores;

namespace Viruzurive.BattleScene.Pause;

public interface IPauseModel : IMusicSettingsModel
{
    bool canSurrender { get; }

    /// <summary>Whether the player wants fast turns. The setting is kept when the game restarts.</summary>
    bool fastMove { get; set; }
}

public sealed class PauseModel(IAudioPlayer audioPlayer, IPreferences preferences) : MusicSettingsModel(audioPlayer), IPauseModel
{
    private const string FastMoveKey = "FAST_MOVE",
        FastMoveNoAnimationsKey = "FAST_MOVE_WO_ANIM";

    /// <summary>
    /// False also when there is no current battle.
    /// </summary>
    public bool canSurrender => BattleInjection.current?.canSurrender == true;
    public bool fastMove
    {
        get => IsOn(FastMoveKey);
        set => Switch(FastMoveKey, value);
    }
    public bool fastMoveNoAnimations
    {
        get => IsOn(FastMoveNoAnimationsKey);
        set => Switch(FastMoveNoAnimationsKey, value);
    }

    /// <summary>
    /// A key that was never stored reads as 0 and so counts as off; any other number than 0 counts
    /// as on.
    /// </summary>
    private bool IsOn(string key) => preferences.GetInt(key, 0) != 0;

    private void Switch(string key, bool on) => preferences.SetInt(key, on ? 1 : 0);
}
