namespace Vostrel.Services.Exceptions;

public sealed class PLExceptionService : Component, IService;
