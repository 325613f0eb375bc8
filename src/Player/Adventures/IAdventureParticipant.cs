/*
 * Describes the hero who is sent on an adventure: he is selected under restrictions, can be asked
 * for by id, gets experience and is cleared again.
 */
using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Adventures;

/// <summary>
/// Carries the chosen hero, since SelectHero itself returns nothing.
/// </summary>
public delegate void AdventureParticipantSelectedDelegate(IHero hero);
public delegate void AdventureRewardAppliedDelegate();

/// <summary>Whoever is away on an adventure can't fight meanwhile.</summary>
public interface IAdventureParticipant
{
    event AdventureParticipantSelectedDelegate OnSelected;

    bool selected { get; }
    void SelectHero(IAdventureParticipantRestrictions restrictions);
    void Clear();
    void AddExperience(int amount, AdventureRewardAppliedDelegate appliedCallback);
    bool Is(string heroId);
}
