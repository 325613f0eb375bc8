namespace Viruzurive.Player.City;

/// <summary>Tells lessons what happens to the city's houses.</summary>
public interface ICityBuilderBuildingsHandler
{
    event Action<ICityBuilderBuildingsHandler> OnReleased;
    event Action<string> OnBuildingStarted;

    /// <summary>A building site was touched.</summary>
    event Action<string> OnBuildingCocoonClicked;
    event Action<string> OnSpeedUpButtonClicked;
    event Action<string> OnBuildingConstructed;

    /// <summary>The house is finished, and the player has seen the celebration.</summary>
    event Action<string> OnBuildingConstructionFinished;

    bool IsBuildingInConstruction(string buildingName);
    bool IsConstructionAnimationPlaying(string buildingName);
    bool IsBuildingBuilt(string buildingName);
}
