using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Events;

/// <summary>What there is to know of the things that game events let one gather.</summary>
public interface IGameEventsObjectsRepository
{
    Sprite? GetObjectsIcon(string objectId, IconPurpose iconPurpose);
    string GetObjectLocalizationNameId(string objectId);
    string GetObjectName(string objectId);
    string GetObjectDescription(string objectId);
    int GetObjectTextIcon(string objectId);

    /// <summary>Draws what a won battle has brought to light, and keeps it: the present is only shown.</summary>
    /// <param name="regimeId">"Warmode" or "PvP".</param>
    IGameEventObjectsPresent GenerateActiveObjects(string regimeId);
}
