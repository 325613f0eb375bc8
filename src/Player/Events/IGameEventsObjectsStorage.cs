/*
 * Keeps an amount for each object, and a chance for each pair of object and regime.
 */
namespace Viruzurive.Player.Events;

public interface IGameEventsObjectsStorage
{
    int GetGameEventsObjectsTotal(string objectId);
    void SetGameEventsObjectsTotal(string objectId, int amount);
    int GetGameEventObjectProbability(string objectId, string regimeId);
    void SetGameEventObjectProbability(string objectId, string regimeId, int probability);
}
