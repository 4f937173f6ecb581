/*
 * Tests the file server over real HTTP on the loopback address. The constructor makes a temporary
 * folder with a served folder "data" in it and a secret file beside that, then starts the server.
 * The tests upload and fetch files and try to reach the secret. Dispose stops the server before
 * the folders are deleted.
 */
using System.Net;
using System.Net.Http.Headers;

namespace Game.Tests.Workshop;

public sealed class FileServerTests : IDisposable
{
    private readonly string _outside = Directory.CreateTempSubdirectory("kestrand-files").FullName;
    /// <summary>
    /// Without this a proxy set up on the machine could take the requests.
    /// </summary>
    private readonly HttpClient _client = new(new SocketsHttpHandler { UseProxy = false });
    private readonly SimpleHTTPServer _server;
    private readonly string _address;
    private readonly string _root;

    public FileServerTests()
    {
        _root = Directory.CreateDirectory(Path.Combine(_outside, "data")).FullName;
        // The name begins like that of the served folder, so a check that compared only the
        // leading characters of the paths would take this file for one inside it.
        File.WriteAllText(Path.Combine(_outside, "data-secret.txt"), "secret");
        var port = GateTests.FreePort();
        _server = new(_root, port, 1);
        _address = $"http://127.0.0.1:{port}";
        using var world = new World();
        // The server does not start before the developer tools have begun. The world lasts only as
        // long as the constructor, while the server runs on.
        Assert.False(_server.Start());
        DevTools.Current.BeginAs(true);
        Assert.True(_server.Start());
    }

    private static CancellationToken Token => TestContext.Current.CancellationToken;

    public void Dispose()
    {
        _server.Dispose();
        _client.Dispose();
        Directory.Delete(_outside, true);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4094)]
    [InlineData(4095)]
    [InlineData(4096)]
    [InlineData(20000)]
    public async Task What_is_uploaded_comes_back_byte_for_byte(int longestLine)
    {
        // Line breaks and an empty line inside the content must not be taken for the ends of
        // parts. The long run has no break at all, with lengths on both sides of 4096, and a lone
        // byte 200 is not valid UTF-8, so decoding it as text would show.
        byte[] content = [.. "a\r\nb\n\r\n"u8, .. Enumerable.Repeat((byte)200, longestLine)];
        await _client.PostAsync(_address, Form("../x/my file.PNG", content), Token);
        // Only the last part of the uploaded name is kept, and the capital letters of its ending
        // do not matter for the type.
        var reply = await _client.GetAsync(_address + "/my%20file.PNG", Token);
        Assert.Equal(content, await reply.Content.ReadAsByteArrayAsync(Token));
        Assert.Equal("image/png", reply.Content.Headers.ContentType!.MediaType);
    }

    [Theory]
    [InlineData("/%2e%2e%2fdata-secret.txt")]
    [InlineData("/..%2fdata-secret.txt")]
    [InlineData("/OUTSIDE/data-secret.txt")]
    [InlineData("/link/data-secret.txt")]
    [InlineData("/a%00b")]
    public async Task No_path_leads_out_of_the_folder(string path)
    {
        Directory.CreateSymbolicLink(Path.Combine(_root, "link"), _outside);
        // Uri would otherwise tidy the path, and the dots would never reach the server. OUTSIDE
        // becomes the full path of the outer folder, since Path.Combine drops its first argument
        // when the second is rooted.
        var exact = new Uri(_address + path.Replace("OUTSIDE", Uri.EscapeDataString(_outside)),
            new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true });
        Assert.Equal(HttpStatusCode.NotFound, (await _client.GetAsync(exact, Token)).StatusCode);
    }

    [Fact]
    public async Task An_upload_is_not_written_through_a_link()
    {
        var secret = Path.Combine(_outside, "data-secret.txt");
        File.CreateSymbolicLink(Path.Combine(_root, "save"), secret);
        await _client.PostAsync(_address, Form("save", [1]), Token);
        // The link itself is replaced by a plain file of one byte, and the secret it led to keeps
        // its text.
        Assert.Equal(("secret", 1), (File.ReadAllText(secret), File.ReadAllBytes(Path.Combine(_root, "save")).Length));
    }

    [Theory]
    [InlineData("Origin", "http://elsewhere.example")]
    [InlineData("Origin", "null")]
    [InlineData("Host", "elsewhere.example")]
    public async Task Other_pages_cannot_write(string header, string value)
    {
        _client.DefaultRequestHeaders.Add(header, value);
        Assert.False((await _client.PostAsync(_address, Form("save", [1]), Token)).IsSuccessStatusCode);
        Assert.Empty(Directory.GetFiles(_root));
    }

    [Fact]
    public async Task The_page_lists_folders_first_and_escapes_names()
    {
        File.WriteAllBytes(Path.Combine(_root, "a&'b"), new byte[1536]);
        Directory.CreateDirectory(Path.Combine(_root, "z"));
        // Fixes the language, on which the word on the button and the decimal point depend. The
        // size is 1536 / 1024 = 1.5 KB, and the folder z comes before the file although its name
        // sorts after it.
        _client.DefaultRequestHeaders.Add("Accept-Language", "en-US");
        Assert.Matches(
            "(?s)value=\"Upload\".*href=\"z/\".*href=\"a%26%27b\">a&amp;&#39;b</a><span>1.5 KB",
            await _client.GetStringAsync(_address, Token));
    }

    /// <summary>
    /// A plain field comes before the file, so the server has to pass over parts that carry no
    /// file. The name is put in quotes by hand because it may contain spaces.
    /// </summary>
    private static MultipartFormDataContent Form(string name, byte[] content) => new()
    {
        { new StringContent("no file"), "remark" },
        new ByteArrayContent(content)
        {
            Headers =
                { ContentDisposition =
                    new ContentDispositionHeaderValue("form-data") { Name = "file", FileName = $"\"{name}\"" } },
        },
    };
}
