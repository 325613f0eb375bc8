namespace Viruzurive.Core.Assets;

/// <summary>
/// Loads a window when it is first wanted: behind the wait box, under the root of all windows, released with its section.
/// Who asks while it is on its way gets the same one.
/// </summary>
/// <typeparam name="T">The view at the template's top, or an interface of it.</typeparam>
public class ViewLoader<T>(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameData) : ObjectUnderProfiler
    where T : class
{
    private readonly List<Action<T?>> waiting = [];

    protected IGameServicesProvider servicesProvider { get; } = servicesProvider;

    /// <param name="loadedCallback">Always called; with none when there is no such template.</param>
    public void LoadView(Action<T?> loadedCallback)
    {
        waiting.Add(loadedCallback);
        if (waiting.Count > 1)
            return;
        IWaitDialog? waitDialog = servicesProvider.Get<IWaitDialog>();
        waitDialog?.Open();
        new PrefabLoader<T>(location.path, servicesProvider.Require<IAssetsProvider>(location.bundle)).Load(template =>
        {
            T? view = Create(template);
            waitDialog?.Close();
            Action<T?>[] answered = [.. waiting];
            waiting.Clear();
            foreach (Action<T?> callback in answered)
                callback(view);
        });
    }

    /// <summary>Tells a new view what it can't find out itself.</summary>
    protected virtual void Prepare(T view) { }

    private T? Create(IViewTemplate<T>? template)
    {
        if (template is null)
        {
            Log.Error($"ViewLoader.LoadView ~ there is no view template of {typeof(T).Name} at [{location.path}]");
            return null;
        }
        try
        {
            T view = template.Instantiate(servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER));
            servicesProvider.Register(view, gameData);
            Prepare(view);
            return view;
        }
        catch (Exception fault)
        {
            Log.Error($"ViewLoader.LoadView ~ the view at [{location.path}] can't be made", fault);
            return null;
        }
    }
}
