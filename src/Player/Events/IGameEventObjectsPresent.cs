namespace Viruzurive.Player.Events;

/// <summary>Things that are gathered during a game event. One entry is one thing.</summary>
public interface IGameEventObjectsPresent
{
    int objectsTotal { get; }
    string GetObjectAt(int objectIndex);
}
