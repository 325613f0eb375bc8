/*
 * Raises tutorial events that need an active town: a certain building is finished, or the town
 * starts while the player owns a given number of provinces. The constructors fetch the services
 * and register local functions with Listen, and these functions ask for the current state whenever
 * a signal comes.
 */
using System.Globalization;
using Viruzurive.Player.City;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Lessons.InTown;

/// <summary>Comes when a building is finished, whether the player watched or was away.</summary>
[TutorialEvent("City Builder", "Building Finished")]
public sealed class BuildingFinishedEvent : SingleEvent
{
    public BuildingFinishedEvent(IGameServicesProvider services, string parameters)
    {
        ICityBuilderStatusProvider city = services.Require<ICityBuilderStatusProvider>();
        ICityBuilderBuildingsHandler buildings = services.Require<ICityBuilderBuildingsHandler>();
        Listen(() => buildings.OnBuildingConstructionFinished += Finished, () => buildings.OnBuildingConstructionFinished -= Finished);
        Listen(() => city.OnStarted += Started, () => city.OnStarted -= Started);

        void Finished(string buildingName)
        {
            // A finish while the town isn't active is passed over here. Started makes up for it at
            // the next start by asking for the state.
            if (buildingName == parameters && city.activated)
                Raise();
        }

        void Started()
        {
            // Both questions are needed: a building that counts as built but is still in
            // construction isn't announced yet.
            if (buildings.IsBuildingBuilt(parameters) && !buildings.IsBuildingInConstruction(parameters))
                Raise();
        }
    }
}

[TutorialEvent("City Builder", "City Builder Started")]
public sealed class CityBuilderStartedEvent : SingleEvent
{
    /// <param name="parameters">How many provinces the player owns.</param>
    public CityBuilderStartedEvent(IGameServicesProvider services, string parameters)
    {
        ICityBuilderStatusProvider city = services.Require<ICityBuilderStatusProvider>();
        IProvincesProvider provinces = services.Require<IProvincesProvider>();
        IAnalyticsTracker analytics = services.Require<IAnalyticsTracker>();
        ITutorialStorage storage = services.Require<ITutorialStorage>();
        // Parsed once, so a text that isn't a whole number throws when the event is created and
        // not when the town starts.
        int provincesOwned = int.Parse(parameters, CultureInfo.InvariantCulture);
        Listen(() => city.OnStarted += Started, () => city.OnStarted -= Started);

        void Started()
        {
            // The number has to match exactly: with "2", a player who owns one or three provinces
            // doesn't raise the event.
            if (storage.mainTutorialCompleted || provinces.GetUserProvinces().Count() != provincesOwned)
                return;
            Raise();
            if (provincesOwned == 1)
                analytics.TrackEvent("TutorCityStarted");
        }
    }
}
