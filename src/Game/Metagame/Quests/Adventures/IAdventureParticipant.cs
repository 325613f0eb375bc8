using Viruzurive.Game.Metagame.Heroes;

namespace Viruzurive.Game.Metagame.Quests.Adventures;

/// <summary>Whoever is away on an adventure can't fight meanwhile.</summary>
public interface IAdventureParticipant
{
    event Action<IHero> OnSelected;

    bool Is(string heroId);
}
