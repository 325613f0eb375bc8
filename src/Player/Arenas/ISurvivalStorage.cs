namespace Viruzurive.Player.Arenas;

/// <summary>The heroes of a survival run as the last battle left them; -1 for what was not saved.</summary>
public interface ISurvivalStorage : ILadderStorage
{
    IReadOnlyList<string> GetAttackTeamHeroes(string arenaEventId);
    void AddAttackTeamHero(string arenaEventId, string heroId);
    void RemoveAttackTeamHero(string arenaEventId, string heroId);
    int GetHeroHealth(string arenaEventId, string heroId);
    void SaveHeroHealth(string arenaEventId, string heroId, int health);
    int GetHeroMovePoints(string arenaEventId, string heroId);
    void SaveHeroMovePoints(string arenaEventId, string heroId, int movePoints);
    int GetHeroPosX(string arenaEventId, string heroId);
    void SaveHeroPosX(string arenaEventId, string heroId, int xPos);
    int GetHeroPosY(string arenaEventId, string heroId);
    void SaveHeroPosY(string arenaEventId, string heroId, int yPos);
}
