using Pelorin.Desktop;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

unsafe
{
SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
using var window = new GameWindow("test");
using var speakers = new Speakers(new Vostrel.Engine.Sound.Mixer());
Console.WriteLine($"{window.Screen} {speakers.ArePlaying} {window.SizeInPixels}");
for (var i = 0; i < 100; i++)
{
    SDL_Event e;
    while (SDL_PollEvent(&e)) { }
    var (w, h) = window.SizeInPixels;
    var c = window.Screen.BeginFrame(w, h);
    c.Clear(SKColors.Teal);
    c.DrawCircle(w / 2f, h / 2f, 100, new SKPaint { Color = SKColors.White, IsAntialias = true });
    window.Screen.EndFrame();
    SDL_Delay(10);
}
}
