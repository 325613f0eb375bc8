using System.Collections.Specialized;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Viruzurive.Tests.Core.Device;

/// <summary>A web server on this machine with a single page. Without a page it leaves the caller waiting until the server ends.</summary>
internal sealed class SmallServer : IDisposable
{
    public delegate string? Answer(string path, NameValueCollection headers, string body);

    private readonly HttpListener listener;
    private readonly Answer answer;

    public SmallServer(Answer answer)
    {
        this.answer = answer;
        (listener, address) = Listen();
        _ = Serve();
    }

    public string address { get; }

    public void Dispose() => listener.Close();

    // Another process may take the free port before we listen on it, so we try again.
    private static (HttpListener, string) Listen()
    {
        for (int tries = 50; ; tries--)
        {
            using TcpListener free = new(IPAddress.Loopback, 0);
            free.Start();
            string address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
            free.Stop();
            HttpListener listener = new();
            listener.Prefixes.Add(address + "/");
            try
            {
                listener.Start();
                return (listener, address);
            }
            catch (HttpListenerException) when (tries > 0) { }
        }
    }

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                HttpListenerContext call = await listener.GetContextAsync();
                using StreamReader reader = new(call.Request.InputStream, Encoding.UTF8);
                if (answer(call.Request.Url!.PathAndQuery, call.Request.Headers, await reader.ReadToEndAsync()) is not { } text)
                    continue;
                await call.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(text));
                call.Response.Close();
            }
        }
        catch (Exception fault) when (fault is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }
}
