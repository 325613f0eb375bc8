/*
 * Adds to the ladder storage what a run with a single hero keeps per event: his id, health and
 * move points.
 */
namespace Viruzurive.Player.Arenas;

public interface IOneVsOneStorage : ILadderStorage
{
    string GetAttackTeamHero(string arenaEventId);
    void SetAttackTeamHero(string arenaEventId, string attackHeroId);
    int GetHeroHealth(string arenaEventId);
    void SetHeroHealth(string arenaEventId, int heroHealth);
    int GetHeroMovePoints(string arenaEventId);
    void SetHeroMovePoints(string arenaEventId, int heroMovePoints);
}
