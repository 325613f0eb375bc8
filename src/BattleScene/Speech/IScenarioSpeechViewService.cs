using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Speech;

/// <summary>What differs between the places where written talks are played.</summary>
public interface IScenarioSpeechViewService
{
    /// <summary>Runs a speech once no other is running in this place.</summary>
    IEnumerator WhileBusySemaphore(IEnumerator body);

    /// <summary>Runs the lines of a talk; the place may stand still for as long.</summary>
    IEnumerator ShowYield(IEnumerator body);

    Sprite? FindHeroAvatar(string characterId);

    /// <summary>The speaker's name; empty when there is none.</summary>
    string FindHeroName(string characterId);
}
