using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>
/// Opens the window that belongs to houses of one kind. <c>CityBuilderController.AddSupportedAction</c> takes one for each action.
/// </summary>
public interface ICityBuilderActionController
{
    CityBuilderAction action { get; }

    /// <param name="sourceName">The house that was touched; empty when a button asked.</param>
    void ShowView(string sourceName);
}

/// <summary>Opens what a house opens, as if it had been touched.</summary>
public interface ICityBuilderActionActivator
{
    void ActivateAction(CityBuilderAction action, string buildingName);
}

/// <summary>Tells lessons what the player opens.</summary>
public interface ICityBuilderActionActivationHandler
{
    event Action<CityBuilderAction> OnActionActivated;
}
