using Viruzurive.Core.Device;

namespace Viruzurive.Game.Metagame.BattleSetup;

/// <summary>What a battle in progress was. Each regime adds what it needs to set the battle up again.</summary>
public class BattleSave(BattleRegime battleRegime)
{
    /// <summary>Another version of the game may have other heroes and maps: it doesn't go on with this battle.</summary>
    public string version { get; init; } = new GameVersion().current;
    public BattleRegime battleRegime { get; init; } = battleRegime;
}
