using System.Runtime.CompilerServices;

namespace Viruzurive.Core.Services;

public static class GameServicesProviderExtensions
{
    /// <summary>Gets a service that the caller can't do without. Throws an exception when nobody has registered it.</summary>
    public static T Require<T>(this IGameServicesProvider servicesProvider, string name = "", [CallerFilePath] string asker = "")
        where T : class =>
        servicesProvider.Get<T>(name)
        ?? throw new InvalidOperationException(
            $"{Path.GetFileNameWithoutExtension(asker)} needs {typeof(T).Name}{(name.Length == 0 ? "" : $" named '{name}'")}, which nobody has registered."
        );
}
