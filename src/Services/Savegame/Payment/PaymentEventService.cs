/*
 * Adds a service type with no behaviour of its own.
 */
namespace Vostrel.Services.PaymentEvents;

public sealed class PaymentEventService : Component, IService;
