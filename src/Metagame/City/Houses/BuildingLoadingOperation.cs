/*
 * Prepares the city's houses as one loading step that runs as a coroutine. Perform first waits for
 * the clock template, then registers the animation timer and the provider of looks, and then calls
 * Create for each configured house. Create fills the provider with a look for each grade and
 * builds the house's view with its animations, clock and scaffold. The views are registered by
 * house name and left hidden.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Houses;

/// <summary>Puts every house of the configuration on the city's ground, with a look for each of its grades.</summary>
public sealed class BuildingLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : ObjectUnderProfiler,
        ILoadingOperation
{
    /// <summary>
    /// Set by the loader's callback. Perform waits on it, and no house is made while it is null,
    /// since each one needs the template for its clock.
    /// </summary>
    private IViewTemplate<ITimerView>? timerTemplate;

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        ComponentLocator timer = new CityComponentsLocator().constructionTimerPrefabLocation;
        new PrefabLoader<ITimerView>(timer.path, servicesProvider.Require<IAssetsProvider>(timer.bundle)).Load(template =>
        {
            timerTemplate = template;
            if (template is null)
                servicesProvider
                    .Require<IMessageDialog>()
                    .ShowMessage($"Cannot load building construction timer prefab from bundle {timer.bundle} at {timer.path}.", OnFailed);
        });
        while (timerTemplate is null)
            yield return null;
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        ICityBuildingsConfig houses = configs.GetConfig<ICityBuildingsConfig>("")!;
        CityBuildingAnimationsPool pool = new(servicesProvider.Require<IRandom<int>>());
        // Only registers the timer; its StartTimer isn't called here. It shares the pool that
        // Create fills below.
        servicesProvider.Register(
            new CityBuildingAnimationsTimer(pool, configs.GetConfig<IAnimationsHelpConfig>("")!, servicesProvider.Require<IClock>()),
            GameData.CityBuilder
        );
        CityBuildingsRenderResourcesProvider looks = new();
        servicesProvider.Register(looks, GameData.CityBuilder);
        for (int i = 0; i < houses.buildingsTotal; i++)
            Create(houses.GetCityBuildingConfigAt(i), looks, pool, timerTemplate);
        // The whole share of progress is added at once, after the last house.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
    }

    /// <summary>
    /// Look 0 is the ruins, and look n uses the configuration of grade n - 1. With a maxGradeLevel
    /// of 3, configurations 0 to 2 become looks 1 to 3.
    /// </summary>
    private void Create(
        IBuildingConfig house,
        CityBuildingsRenderResourcesProvider looks,
        CityBuildingAnimationsPool pool,
        IViewTemplate<ITimerView> timer
    )
    {
        ICityGraphics graphics = servicesProvider.Require<ICityGraphics>();
        // The ruins borrow the scale of the first grade, or take 1 when the house has no grades to
        // ask.
        looks.AddResource(
            house.GetName(),
            0,
            CreateLook(house, house.GetRuinsResourceName(), house.maxGradeLevel > 0 ? house.GetGradeAvatarScale(0) : 1)
        );
        for (int grade = 0; grade < house.maxGradeLevel; grade++)
        {
            CityBuildingResource look = CreateLook(house, house.GetGradeLevelResourceName(grade), house.GetGradeAvatarScale(grade));
            // Each animation gets an entry in each grade's look, visible or not, so that changing
            // between grades settles them all.
            for (int i = 0; i < house.animationsTotal; i++)
                look.AddAnimation(CreateAnimation(house.GetBuildingAnimationConfig(i), grade + 1));
            looks.AddResource(house.GetName(), grade + 1, look);
        }

        SceneObject top = new(house.GetName()) { tag = house.GetTag() };
        servicesProvider.Require<IBackgroundView>().AddChild(top);
        CityBuildingView view = top.Add<CityBuildingView>();
        // HousePicture passes the movements it finds to HouseLife when it shows a house, so both
        // belong on the view before a look is connected.
        view.AddComponent<HouseLife>();
        view.AddComponent<HousePicture>();
        for (int i = 0; i < house.animationsTotal; i++)
        {
            IBuildingAnimationConfig animation = house.GetBuildingAnimationConfig(i);
            CityBuildingAnimationView moment = new(
                animation.GetId(),
                graphics.GetBuildingAnimationPrefab(animation.GetResourcePath())!,
                view.buildingRenderer.transform
            );
            // The same object goes to the view and to the pool: a look finds it by id to show it,
            // and the timer plays it. It has no scene object until then, so the pool doesn't offer
            // it yet.
            view.AttachAnimation(moment);
            pool.AddAnimation(moment);
        }
        servicesProvider.Register<ICityBuildingView>(view, house.GetName(), GameData.CityBuilder);

        view.AttachConstructionTimer(timer);
        // A small house has a low scaffold: were the clock as high as elsewhere, it would hang on the house behind.
        view.constructionTimerView.MoveTo(
            house.GetConstructionTimerPositionX(),
            house.GetConstructionTimerPositionY() * house.GetConstructionAnimationScale()
        );
        view.constructionTimerView.SetSortingOrder(HouseLife.InTheAir + house.GetSortingOrder() + 3); // people walk below it
        view.constructionTimerView.Hide();
        view.AttachConstructionAnimation(graphics.constructionAnimationPrefab);
        view.constructionAnimation.MoveTo(house.GetConstructionAnimationPositionX(), house.GetConstructionAnimationPositionY());
        // Drawn two steps above the house: for a house at 10 the scaffold is at 12, and the clock
        // at InTheAir + 13.
        view.constructionAnimation.RenderAt(house.GetSortingOrder() + 2);
        view.constructionAnimation.Scale(house.GetConstructionAnimationScale());
        view.MakeVisible(false);
    }

    /// <summary>
    /// Position, order and bounds are the same for each grade; only the sprite and scale differ. A
    /// house scale of 0.5 and a grade scale of 1.2 give 0.6.
    /// </summary>
    private static SpriteCityBuildingResource CreateLook(IBuildingConfig house, string? sprite, float gradeScale) =>
        new(
            sprite,
            new(house.GetPositionX(), house.GetPositionY()),
            house.GetScale() * gradeScale,
            house.GetSortingOrder(),
            house.GetBounds()
        );

    /// <summary>
    /// The grade counts from 1 here, as the caller passes grade + 1. The first settings with that
    /// number win, and a grade without settings gets an entry that hides the animation.
    /// </summary>
    private static ICityBuildingAnimation CreateAnimation(IBuildingAnimationConfig animation, int grade)
    {
        for (int i = 0; i < animation.gradesConnectedTotal; i++)
            if (animation.GetGradeSettings(i) is var shown && shown.gradeNumber == grade)
                return new VisibleCityBuildingAnimation(animation.GetId(), shown.position, shown.scale, shown.sortingOrder);
        return new InvisibleCityBuildingAnimation(animation.GetId());
    }
}
