using Viruzurive.Battle.Rules.Saves;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>Brings the enemies into a battle whose field already stands: the first ones, or those of the next wave.</summary>
public interface IEnemiesLoader
{
    void Init();
    void LoadEnemies(MatchSave? save);

    /// <summary>Makes the battle ready to start with whoever stands on the field.</summary>
    IEnumerator InitGameCoroutine(MatchSave? save);
}
