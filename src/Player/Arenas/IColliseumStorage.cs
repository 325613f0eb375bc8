/*
 * Adds to the saved progress of an arena mode two texts per event, the attack team and the chosen
 * passives.
 */
namespace Viruzurive.Player.Arenas;

public interface IColliseumStorage : IArenaModeStorage
{
    string GetAttackTeam(string arenaEventId);
    void SetAttackTeam(string arenaEventId, string attackTeam);
    string GetChosenPassives(string arenaEventId);
    void SetChosenPassives(string arenaEventId, string chosenPassives);
}
